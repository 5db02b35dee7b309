import { useQuery } from '@tanstack/react-query';
import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import { useOpeningEvent } from '@/api/analytics/useAnalytics';
import { reloadOlderFigures } from '@/api/cacheTags';
import { insurersQuery } from '@/api/queries/insurers';
import { push, type ScreenProps } from '@/core/navigation';
import { DownArrowChip } from '@/design-system/DownArrowChip';
import { KVEmptyContents } from '@/design-system/KVEmptyContents';
import { KVIconButton } from '@/design-system/KVIconButton';
import { KVNavigationHeader } from '@/design-system/KVNavigationHeader';
import { PagedList } from '@/design-system/PagedList';
import { RowView } from '@/design-system/RowView';
import { SubScreenView } from '@/design-system/SubScreenView';
import { useBottomSheet } from '@/design-system/useBottomSheet';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { InspectionGuide, PeriodBottomSheet, usePeriod } from '@/features/car-manage/shared';
import type { ExpenditureLog } from '../expenditureLogApi';
import { useExpenditureLogList, useExpenditureLogTotalAmount } from '../queries';
import { useLogCar } from '../useLogCar';
import { CategoryBottomSheet, DEFAULT_EXPENDITURE_LOG_CATEGORY } from './CategoryBottomSheet';
import { ExpenditureLogAutomationBottomSheet } from './ExpenditureLogAutomationBottomSheet';
import { ExpenditureLogItemCard } from './ExpenditureLogItemCard';
import { TotalAmount } from './TotalAmount';
import { useAddEntry } from './useAddEntry';
import { useDeletedCar } from './useDeletedCar';

const createStyles = ({ adjustScale, basePadding }: StyleValues) => ({
  filters: { paddingHorizontal: basePadding, paddingVertical: adjustScale(12) },
});

const openEntry = ({ id }: ExpenditureLog) => push('ExpenditureLogDetail', { depth: 1, type: 'UPDATE', id });

export default function ExpenditureLogListScreen({ navigation, route }: ScreenProps<'ExpenditureLogList'>) {
  const { styles } = useResponsiveStyle(createStyles);
  const { car, hasNoCar, failWithoutCar } = useLogCar();
  const { data: insurers } = useQuery(insurersQuery);
  const { period, setPeriod, includeDay } = usePeriod();
  /** The categories that the list shows, first the one chosen in the sheet. "보험" is one choice there, but two categories. */
  const [categories, setCategories] = useState([DEFAULT_EXPENDITURE_LOG_CATEGORY]);
  const periodSheet = useBottomSheet();
  const categorySheet = useBottomSheet();
  const { add: addEntry, suggestion } = useAddEntry();

  const [category] = categories;
  const filter = {
    vehicleId: car?.vehicleId,
    expenditureType: categories.map(({ id }) => id),
    startDate: period.startDate || undefined,
    endDate: period.endDate || undefined,
  };
  const log = useExpenditureLogList(filter);
  const isChangingCar = useDeletedCar(car?.vehicleId, log.error);
  const { isFetchedAfterMount } = log;
  useEffect(() => {
    if (isFetchedAfterMount) reloadOlderFigures('expense');
  }, [isFetchedAfterMount]);
  const total = useExpenditureLogTotalAmount(filter);
  const isFiltered = !!category?.id || !!period.startDate || !!period.endDate;
  const newEntry = route.params?.newEntry;
  useEffect(() => {
    if (!newEntry) return;
    const isShown = categories.some(({ id }) => !id || id === newEntry.expenditureType);
    if (!isShown) setCategories([DEFAULT_EXPENDITURE_LOG_CATEGORY]);
    includeDay(newEntry.expenditureDate);
    navigation.setParams({ newEntry: undefined });
  }, [newEntry, categories, includeDay, navigation]);

  useOpeningEvent('VIEW_SPENDINGRECORDS_HISTORY');
  const latestAddEntry = useRef(addEntry);
  latestAddEntry.current = addEntry;
  useLayoutEffect(() => {
    const addButton = (
      <KVIconButton icon="icon-plus-dark-24" label="지출 기록 추가" onPress={() => latestAddEntry.current()} />
    );
    navigation.setOptions({ header: (props) => <KVNavigationHeader {...props} rightComponent={addButton} /> });
  }, [navigation]);

  return (
    <SubScreenView paddingDisabled>
      <RowView justifyContent="flex-start" gap={8} style={styles.filters}>
        <DownArrowChip title={period.title} onPress={periodSheet.openSheet} />
        <DownArrowChip title={category?.id ? category.text : '전체 분류'} onPress={categorySheet.openSheet} />
      </RowView>
      <PagedList
        // The log fails if the cars cannot be loaded. For a user who has no car it is empty instead.
        list={{
          ...failWithoutCar({ ...log, isLoadingError: log.isLoadingError && !isChangingCar }),
          rows: hasNoCar ? [] : log.rows,
        }}
        errorSubject="지출 기록을"
        keyOf={({ id }) => `EXPENDITURE_LOG_LIST_${id}`}
        renderRow={(entry) => <ExpenditureLogItemCard data={entry} insurers={insurers} onPressCard={openEntry} />}
        ListHeaderComponent={log.rows?.length ? <TotalAmount total={total} /> : null}
        emptyContent={
          <KVEmptyContents
            emptyTitle="지출 기록이 없어요"
            emptyDescription={'나의 소비 패턴을 파악하고\n내 소비를 체계적으로 관리해 보세요'}
            buttonTitle={isFiltered ? undefined : '첫 기록 추가하기'}
            onButtonPress={addEntry}
          />
        }
      />
      <PeriodBottomSheet
        visible={periodSheet.isVisible}
        onClose={periodSheet.closeSheet}
        onPressItem={setPeriod}
        selected={period}
      />
      <CategoryBottomSheet
        visible={categorySheet.isVisible}
        selectedItemId={category?.id}
        onPressItem={setCategories}
        onClose={categorySheet.closeSheet}
      />
      <ExpenditureLogAutomationBottomSheet {...suggestion} />
      <InspectionGuide
        isRequested={route.params?.isShowInspectionGuide}
        onShown={() => navigation.setParams({ isShowInspectionGuide: false })}
      />
    </SubScreenView>
  );
}
