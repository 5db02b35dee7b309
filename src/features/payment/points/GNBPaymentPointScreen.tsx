import { useState } from 'react';
import { useThisMinute } from '@/core/clock';
import { push } from '@/core/navigation';
import { ChoiceBottomSheet } from '@/design-system/ChoiceBottomSheet';
import { ListSortingFilter } from '@/design-system/ListSortingFilter';
import { SubScreenView } from '@/design-system/SubScreenView';
import { useBottomSheet } from '@/design-system/useBottomSheet';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { GNBPointSummary } from './GNBPointSummary';
import { PointList } from './PointList';
import { filterPoints, historyEntry, KINDS, type Kind, PERIODS, sumOfBalances } from './pointEntries';
import { useDisappearScheduledPoint, usePaymentPoint, usePointAccumulation } from './queries';

const [, THREE_MONTHS] = PERIODS;

export default function GNBPaymentPointScreen() {
  const { adjustScale, gray700 } = useResponsiveStyle();
  const { totalPoint, pointQuery } = usePaymentPoint();
  const expiringPoints = useDisappearScheduledPoint();
  const history = usePointAccumulation();
  const [kind, setKind] = useState<Kind>('all');
  const [period, setPeriod] = useState<(typeof PERIODS)[number]>(THREE_MONTHS);
  const now = useThisMinute();
  const periodSheet = useBottomSheet();
  return (
    <SubScreenView paddingDisabled>
      <PointList
        summary={
          <GNBPointSummary
            totalPoint={totalPoint}
            disappearPoint={sumOfBalances(expiringPoints.data)}
            onDisappearPress={() => push('GNBPaymentDisappearPoint')}
            hasFailed={pointQuery.isLoadingError}
            onRetry={pointQuery.refetch}
          />
        }
        bar={
          <ListSortingFilter
            items={KINDS}
            selectedId={kind}
            onItemPress={({ id }) => setKind(id)}
            selectedItemStyle={{ backgroundColor: gray700, borderColor: gray700 }}
            sort={period.title}
            onSortPress={periodSheet.openSheet}
            containerStyle={{ paddingVertical: adjustScale(12) }}
          />
        }
        entries={history.data && filterPoints(history.data, kind, period.months, now).map(historyEntry)}
        emptyText="카브린 포인트 내역이 없습니다"
        hasFailed={history.isLoadingError}
        onRetry={history.refetch}
      />
      <ChoiceBottomSheet
        visible={periodSheet.isVisible}
        title="기간"
        items={PERIODS}
        textOf={({ title }) => title}
        isSelected={({ id }) => id === period.id}
        onPressItem={setPeriod}
        onClose={periodSheet.closeSheet}
      />
    </SubScreenView>
  );
}
