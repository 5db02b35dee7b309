import { KVPressable } from '@/design-system/KVPressable';
import { KVText } from '@/design-system/KVText';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';

type ValidButtonProps = { text: string; disabled: boolean; onPress: () => unknown };

/** A button beside a text field, of the same height. */
export function ValidButton({ text, disabled, onPress }: ValidButtonProps) {
  const { green200, green500, white, adjustScale } = useResponsiveStyle();
  return (
    <KVPressable
      disabled={disabled}
      onPress={onPress}
      style={{
        height: adjustScale(52),
        justifyContent: 'center',
        paddingHorizontal: adjustScale(16),
        borderRadius: adjustScale(8),
        backgroundColor: disabled ? green200 : green500,
      }}
    >
      <KVText b4 weight="600" color={white}>
        {text}
      </KVText>
    </KVPressable>
  );
}
