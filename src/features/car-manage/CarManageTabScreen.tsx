import { useEffect } from 'react';
import { View } from 'react-native';
import { useAnalytics } from '@/api/analytics/useAnalytics';
import { AfterPaint } from '@/design-system/AfterPaint';
import { KVBottomTabHeader } from '@/design-system/KVBottomTabHeader';
import { Sections } from '@/design-system/Sections';
import { TabScrollView } from '@/design-system/TabScrollView';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { CAR_MANAGE_SERVICE_ETC } from './tab/carManageServices';
import { ExpenditureChart } from './tab/costs/ExpenditureChart';
import { DrivingLog } from './tab/DrivingLog';
import { GasStationComparison } from './tab/fuel/GasStationComparison';
import { HeaderIcons } from './tab/HeaderIcons';
import { InspectionSection } from './tab/inspection/InspectionSection';
import { Insurance } from './tab/insurance/Insurance';
import { ManageBanner } from './tab/ManageBanner';
import { ServiceEtc } from './tab/ServiceEtc';
import { VehicleInfoPanel } from './tab/VehicleInfoPanel';

const createStyles = ({ adjustScale, basePadding, white }: StyleValues) =>
  ({
    container: { flex: 1, backgroundColor: white },
    header: { paddingRight: adjustScale(8) },
    page: { paddingTop: basePadding, gap: adjustScale(20) },
    section: { marginHorizontal: basePadding },
    /**
     * In place of the sections that are drawn later. Without it the page could not be scrolled yet, and a swipe that
     * begins now would be lost. They are never lower, also while their data load: the page would jump back.
     */
    roomBelow: { height: adjustScale(900) },
  }) as const;

/** The owner's dashboard of the main car. Each section reads its own data and knows what to show without a car. */
export function CarManageTabScreen() {
  const { styles } = useResponsiveStyle(createStyles);
  const { sendEvent } = useAnalytics();
  // `sendEvent` changes when another user signs in: that counts as a new view.
  useEffect(() => sendEvent('CARMANAGE_VIEW'), [sendEvent]);
  return (
    <View style={styles.container}>
      <KVBottomTabHeader title="내차관리" rightComponent={<HeaderIcons />} style={styles.header} />
      <TabScrollView contentContainerStyle={styles.page}>
        <Sections>
          <VehicleInfoPanel style={styles.section} />
          <DrivingLog style={styles.section} />
          <ExpenditureChart style={styles.section} />
        </Sections>
        <AfterPaint fallback={<View style={styles.roomBelow} />}>
          <Sections>
            <ManageBanner />
            <GasStationComparison style={styles.section} />
            <InspectionSection style={styles.section} />
            <Insurance style={styles.section} />
            <ServiceEtc serviceList={CAR_MANAGE_SERVICE_ETC} />
          </Sections>
        </AfterPaint>
      </TabScrollView>
    </View>
  );
}
