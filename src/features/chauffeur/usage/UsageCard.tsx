import { memo } from 'react';
import { View } from 'react-native';
import { wonText } from '@/core/format';
import { push } from '@/core/navigation';
import { KVIcon } from '@/design-system/KVIcon';
import { KVPressable } from '@/design-system/KVPressable';
import { KVText } from '@/design-system/KVText';
import { RowView } from '@/design-system/RowView';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { isUnderWay } from '../call/callStatus';
import type { UsageRecord } from '../drivingAgentApi.types';
import { koreanTime } from '../serverTime';
import { endTimeOf, isCancelled, placeText } from './figures';

const createStyles = ({ adjustScale, basePadding, white }: StyleValues) => ({
  card: {
    marginHorizontal: basePadding,
    padding: adjustScale(20),
    borderRadius: adjustScale(12),
    backgroundColor: white,
  },
  rows: { marginTop: adjustScale(16), gap: adjustScale(8) },
  label: { width: adjustScale(56) },
  value: { flex: 1 },
});

/** A call in the list. The service may also list the one that is under way. */
export const UsageCard = memo(function UsageCard({ usage }: { usage: UsageRecord }) {
  const { styles, gray500 } = useResponsiveStyle(createStyles);
  const isCancel = isCancelled(usage);
  const waypoint = usage.stopLocations?.[0];
  const renderRow = (label: string, value: string, isBold = false) => (
    <RowView gap={12}>
      <KVText b5 color={gray500} containerStyle={styles.label}>
        {label}
      </KVText>
      <KVText b5 weight={isBold ? 700 : 500} numberOfLines={1} containerStyle={styles.value}>
        {value}
      </KVText>
    </RowView>
  );
  return (
    <KVPressable onPress={() => push('DrivingAgentUsageDetail', { callId: usage.callId })} style={styles.card}>
      <RowView>
        <KVText b3 weight="700">
          대리 호출
        </KVText>
        <KVIcon icon="icon-caret-up-24" rotate={90} />
      </RowView>
      <KVText b5 color={gray500}>
        {isUnderWay(usage.status) ? '이용중' : `${isCancel ? '취소' : '완료'}・${koreanTime(endTimeOf(usage)).date}`}
      </KVText>
      <View style={styles.rows}>
        {renderRow('출발지', placeText(usage.startLocation))}
        {waypoint && renderRow('경유지', placeText(waypoint))}
        {renderRow('도착지', placeText(usage.endLocation))}
        {renderRow('결제수단', isCancel ? '-' : `${usage.cardName ?? ''}카드`)}
        {renderRow('결제금액', isCancel ? '-' : wonText(usage.paymentAmount), true)}
      </View>
    </KVPressable>
  );
});
