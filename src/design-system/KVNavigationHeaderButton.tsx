import { KVPressable } from './KVPressable';
import { KVText } from './KVText';
import { useResponsiveStyle } from './useResponsiveStyle';

/** A small dark button for the right end of the navigation header. */
export function KVNavigationHeaderButton({ text, onPress }: { text: string; onPress: () => unknown }) {
  const { gray900, white, adjustScale } = useResponsiveStyle();
  return (
    <KVPressable
      onPress={onPress}
      style={{
        alignItems: 'center',
        backgroundColor: gray900,
        borderRadius: adjustScale(4),
        paddingVertical: adjustScale(6),
        paddingHorizontal: adjustScale(12),
      }}
    >
      <KVText b5 weight="400" color={white}>
        {text}
      </KVText>
    </KVPressable>
  );
}
