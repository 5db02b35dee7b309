import { useQuery } from '@tanstack/react-query';
import { ScrollView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { wonText } from '@/core/format';
import type { ScreenProps } from '@/core/navigation';
import { KVNavigationHeader } from '@/design-system/KVNavigationHeader';
import { KVText } from '@/design-system/KVText';
import { QueryView } from '@/design-system/QueryView';
import { SubScreenView } from '@/design-system/SubScreenView';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { useIsRegistered } from '../account';
import { isUnderWay, isUnpaid } from '../call/callStatus';
import type { UsageDetailRecord } from '../drivingAgentApi.types';
import { koreanTime } from '../serverTime';
import { DetailSection } from './DetailSection';
import { endTimeOf, isCancelled, kilometresText, placeText } from './figures';
import { usageDetail } from './usageDetail';

function Detail({ usage }: { usage: UsageDetailRecord }) {
  const { error, adjustScale, basePadding } = useResponsiveStyle();
  const { bottom } = useSafeAreaInsets();
  const isCancel = isCancelled(usage);
  const isPaymentFailed = isUnpaid(usage);
  const { startLocation, endLocation, distance, totalAmount, paymentAmount, discountAmount, cardName, paidAt } = usage;
  return (
    <ScrollView contentContainerStyle={{ paddingHorizontal: basePadding, paddingBottom: adjustScale(36) + bottom }}>
      <View style={{ alignItems: 'center', marginVertical: adjustScale(24), gap: adjustScale(4) }}>
        <KVText b1 weight="700">
          대리 호출
        </KVText>
        {isUnderWay(usage.status) ? (
          <KVText b4>이용중</KVText>
        ) : (
          <KVText b4>
            {/* An unpaid drive is called "취소" here, but "완료" in the list. */}
            <KVText b4 color={isCancel || isPaymentFailed ? error : undefined}>
              {`운행 ${isCancel || isPaymentFailed ? '취소' : '완료'}`}
            </KVText>
            {`・${koreanTime(endTimeOf(usage)).dateTime}`}
          </KVText>
        )}
      </View>
      <DetailSection
        title="운행 정보"
        rows={[
          ['출발지', placeText(startLocation)],
          ['도착지', placeText(endLocation)],
          ['운행거리', isCancel ? '-' : kilometresText(distance)],
        ]}
      />
      {/* A cancelled call costs nothing. If the server reports a failed payment for one, that payment is shown. */}
      {(!isCancel || isPaymentFailed) && (
        <DetailSection
          title="요금 정보"
          isFirstRowHighlighted
          rows={[
            ['운행 요금', wonText(totalAmount)],
            ['결제 금액', wonText(paymentAmount)],
            ['쿠폰 / 포인트', discountAmount ? wonText(discountAmount) : '-'],
            ['결제 수단', `${cardName ?? ''}카드`],
            ['결제 일시', koreanTime(isPaymentFailed ? usage.paymentFailedAt : paidAt).dateTime],
          ]}
        />
      )}
    </ScrollView>
  );
}

export default function DrivingAgentUsageDetailScreen({ navigation, route }: ScreenProps<'DrivingAgentUsageDetail'>) {
  const detail = useQuery({ ...usageDetail(route.params.callId), enabled: useIsRegistered() });
  return (
    <SubScreenView paddingDisabled>
      <KVNavigationHeader navigation={navigation} options={{ title: '상세내역' }} />
      <QueryView query={detail} errorSubject="상세내역을">
        {({ payload }) => <Detail usage={payload} />}
      </QueryView>
    </SubScreenView>
  );
}
