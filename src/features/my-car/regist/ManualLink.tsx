import { KVPressable } from '@/design-system/KVPressable';
import { KVText } from '@/design-system/KVText';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';

/** The link to the registration by hand. */
export function ManualLink({ onPress }: { onPress: () => unknown }) {
  const { adjustScale, gray500 } = useResponsiveStyle();
  return (
    <KVPressable accessibilityRole="link" onPress={onPress} style={{ alignSelf: 'center', padding: adjustScale(16) }}>
      <KVText b5 color={gray500} style={{ textDecorationLine: 'underline' }}>
        정보를 직접 입력할게요!
      </KVText>
    </KVPressable>
  );
}
