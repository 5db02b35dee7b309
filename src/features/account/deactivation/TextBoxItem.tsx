import { KVPressable } from '@/design-system/KVPressable';
import { KVText } from '@/design-system/KVText';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';

type Props = { text: string; placeholder?: string; maxTextLength?: number; onPress: () => void };

/** Shows an opinion; a tap opens it for writing. */
export function TextBoxItem({ text, placeholder = '의견을 적어주세요.', maxTextLength = 300, onPress }: Props) {
  const { gray50, gray300, gray500, adjustScale } = useResponsiveStyle();
  return (
    <>
      <KVPressable
        accessibilityLabel={`의견, ${text || placeholder}`}
        onPress={onPress}
        style={{
          minHeight: adjustScale(160),
          padding: adjustScale(16),
          borderRadius: adjustScale(8),
          backgroundColor: gray50,
        }}
      >
        <KVText b4 color={text ? undefined : gray300}>
          {text || placeholder}
        </KVText>
      </KVPressable>
      <KVText b5 color={gray500} containerStyle={{ marginTop: adjustScale(8) }}>
        {`${text.length} / ${maxTextLength}`}
      </KVText>
    </>
  );
}
