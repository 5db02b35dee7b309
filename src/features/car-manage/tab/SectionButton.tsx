import { KVPressable } from '@/design-system/KVPressable';
import { KVText } from '@/design-system/KVText';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';

type Props = { title: string; highlight?: boolean; onPress: () => unknown };

/** A button at the foot of a section. Buttons in a row have the same width. */
export function SectionButton({ title, highlight = false, onPress }: Props) {
  const { gray50, gray700, green500, white, adjustScale } = useResponsiveStyle();
  return (
    <KVPressable
      onPress={onPress}
      style={{
        flex: 1,
        alignItems: 'center',
        paddingVertical: adjustScale(12),
        borderRadius: adjustScale(8),
        backgroundColor: highlight ? green500 : gray50,
      }}
    >
      <KVText b5 weight="600" color={highlight ? white : gray700}>
        {title}
      </KVText>
    </KVPressable>
  );
}
