import { View } from 'react-native';
import { useAnalytics } from '@/api/analytics/useAnalytics';
import { KVImage } from '@/design-system/KVImage';
import { KVText } from '@/design-system/KVText';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { useShortcutNavigation } from '@/gates/shortcuts/useShortcutNavigation';
import { EventPage } from './EventPage';
import { VehicleInspectRollingLogoImage } from './VehicleInspectRollingLogoImage';

const LOGOS = ['hyundai-90', 'kia-90', 'genesis-90', 'kg-90', 'renault-90', 'chevrolet-90'] as const;

const createStyles = ({ adjustScale, basePadding }: StyleValues) =>
  ({
    heading: { paddingHorizontal: basePadding, paddingVertical: adjustScale(32), gap: adjustScale(12) },
    poster: { marginTop: adjustScale(32) },
  }) as const;

export default function DomesticCarRetailEventScreen() {
  const { styles, windowWidth, gray500 } = useResponsiveStyle(createStyles);
  const { sendEvent } = useAnalytics();
  const { navigateByScreenTypes } = useShortcutNavigation();
  return (
    <EventPage
      buttonText="국산차 구매상담 받기"
      onPress={() => {
        sendEvent('DOMESTIC_CAR_EVENT_BUTTON_CLICK');
        return navigateByScreenTypes('NewCarChoiceBrandInConsulting', 'screen', { requestType: 'consulting' });
      }}
    >
      <View style={styles.heading}>
        <KVText dp1 weight="700" textAlign="center" accessibilityRole="header">
          {'이제 국산차 구매도\n카브린에서 결정하세요'}
        </KVText>
        <KVText b4 color={gray500} textAlign="center">
          수입차는 이미 많은 분들이 카브린에서 사고 있어요
        </KVText>
      </View>
      <VehicleInspectRollingLogoImage logoImageList={LOGOS} logoSize={90} logoGap={12} />
      <KVImage img="domestic-car-event" width={windowWidth} aspectRatio={375 / 1372} style={styles.poster} />
    </EventPage>
  );
}
