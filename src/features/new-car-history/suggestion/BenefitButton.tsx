import { KVAnimation } from '@/design-system/KVAnimation';
import { KVPressable } from '@/design-system/KVPressable';
import { KVText } from '@/design-system/KVText';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';

/** Height in design points that the button covers at the lower edge of the page. */
export const BENEFIT_BUTTON_HEIGHT = 56;

/** Scrolls down to the dealer's message. */
export function BenefitButton({ onPress }: { onPress: () => unknown }) {
  const { white, adjustScale } = useResponsiveStyle();
  return (
    <KVPressable
      onPress={onPress}
      style={{
        position: 'absolute',
        bottom: adjustScale(12),
        alignSelf: 'center',
        flexDirection: 'row',
        alignItems: 'center',
        gap: adjustScale(4),
        paddingHorizontal: adjustScale(16),
        paddingVertical: adjustScale(10),
        borderRadius: adjustScale(24),
        backgroundColor: 'rgba(17, 24, 39, 0.8)',
      }}
    >
      <KVText b5 weight="700" color={white}>
        딜러 혜택 확인하기
      </KVText>
      <KVAnimation animation="caret-down-white" loop width={20} aspectRatio={1} />
    </KVPressable>
  );
}
