import { ScrollView, View } from 'react-native';
import { addCommas, joinTexts, wonText } from '@/core/format';
import type { ScreenProps } from '@/core/navigation';
import { KVText } from '@/design-system/KVText';
import { SubScreenView } from '@/design-system/SubScreenView';
import { useKVStyles } from '@/design-system/scaling';
import { DetailSection } from '../usage/DetailSection';
import { StatusText } from './StatusText';
import { sectionsOf, TITLE } from './serviceHistory';

/** The details of a ride of former years. The list has passed them on: nothing is loaded here. */
export default function GNBUsageHistoryDetailScreen({ route }: ScreenProps<'GNBUsageHistoryDetail'>) {
  const { history } = route.params;
  const { status_code, date, week, time, distance, pay_amt, coupon_amt, pay_id } = history;
  const { adjustScale, basePadding } = useKVStyles();
  const sections = {
    DRIVING_INFO: (
      <DetailSection
        key="DRIVING_INFO"
        title={TITLE.DRIVING_INFO}
        rows={[
          ['출발지', history.start_address ?? ''],
          ['도착지', history.dest_address ?? ''],
          ['총 거리', distance ? `${addCommas(distance)}km` : ''],
        ]}
      />
    ),
    FEE_INFO: (
      <DetailSection
        key="FEE_INFO"
        title={TITLE.FEE_INFO}
        rows={[['이용 요금', wonText(typeof pay_amt === 'number' ? pay_amt + (coupon_amt ?? 0) : undefined)]]}
      />
    ),
    PAY_INFO: (
      <DetailSection
        key="PAY_INFO"
        title={TITLE.PAY_INFO}
        rows={[
          ['결제 금액', wonText(pay_amt)],
          ['결제 수단', pay_id],
          ['결제 일시', joinTexts(date, week && `(${week})`, time)],
        ]}
      />
    ),
    CANCEL_REASON: (
      <DetailSection key="CANCEL_REASON" title={TITLE.CANCEL_REASON} rows={[]}>
        <KVText b4>{history.cancel_reason ?? ''}</KVText>
      </DetailSection>
    ),
  };
  return (
    <SubScreenView>
      <ScrollView contentContainerStyle={{ paddingHorizontal: basePadding, paddingBottom: adjustScale(36) }}>
        <View style={{ alignItems: 'center', marginVertical: adjustScale(24), gap: adjustScale(4) }}>
          <KVText b1 weight="700">
            대리
          </KVText>
          <StatusText size="b4" status={status_code} time={joinTexts(date, time)} />
        </View>
        {sectionsOf(status_code).map((name) => sections[name])}
      </ScrollView>
    </SubScreenView>
  );
}
