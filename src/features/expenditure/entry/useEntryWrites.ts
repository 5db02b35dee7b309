import { useAnalytics } from '@/api/analytics/useAnalytics';
import { closeScreens, navigator, type Routes, returnTo } from '@/core/navigation';
import { Toast } from '@/design-system/Toast';
import { withMainCar } from '@/gates/withMainCar';
import { EXPENDITURE_LOG_CATEGORY } from '../categories';
import type { StoredEntry } from '../queries';
import type { ExpenditureLogForm } from '../routes';
import { useExpenditureLogCreate, useExpenditureLogDelete, useExpenditureLogUpdate } from '../writes';
import { type CompleteForm, newEntry } from './entryBody';

/** The screens that an entry begins with. */
const BEGINNINGS: readonly string[] = [
  'ExpenditureLogSelectCategory',
  'ExpenditureLogSelectRepair',
  'ExpenditureLogRepairPrice',
  'ExpenditureLogDetail',
];

const openScreens = () => navigator.getRootState()?.routes ?? [];

/**
 * Whether a notice has opened the form above another entry, which the user is still writing. `id`: the form's own entry,
 * which may be open below too, from the log.
 */
const isAboveOther = (depth: number, id?: number) =>
  openScreens()
    .slice(0, -depth)
    .some(({ name, params }) => {
      const isSame = id !== undefined && (params as Routes['ExpenditureLogDetail'])?.id === id;
      return BEGINNINGS.includes(name) && !isSame;
    });

/** The entry form's writes. Each one ends at the log. `depth`: the number of screens to close, the form included. */
export function useEntryWrites(depth: number) {
  const { sendEvent } = useAnalytics();
  // The first of this entry's screens stands for all of them.
  const creating = useExpenditureLogCreate(openScreens().at(-depth)?.key);
  const updating = useExpenditureLogUpdate();
  const deleting = useExpenditureLogDelete();

  const leave = (text: string, id?: number, params?: Routes['ExpenditureLogList']) => {
    Toast.info('manage', { text });
    const leadsBack = isAboveOther(depth, id);
    closeScreens(depth);
    if (!leadsBack) returnTo('ExpenditureLogList', params);
  };
  const report = ({ expenditureType, repairLogList, cumulativeMileage }: CompleteForm) =>
    sendEvent('CLICK_SPENDINGRECORDS_INPUT_COMPLETE', {
      mixpanel: {
        eventParams: {
          category: EXPENDITURE_LOG_CATEGORY[expenditureType].text,
          ...(repairLogList && { sub_category_maintenance: repairLogList.map(({ item }) => item).join(',') }),
          mileage: cumulativeMileage ? 'Y' : 'N',
        },
      },
    });

  return {
    isWriting: creating.isWriting || updating.isWriting || deleting.isWriting,
    create: async (form: CompleteForm) => {
      let vehicleId: number | undefined;
      await withMainCar((mainCar) => {
        vehicleId = mainCar;
      });
      if (!vehicleId) return;
      await creating.write(
        { vehicleId, data: newEntry(form) },
        {
          onSuccess: ({ payload }) => {
            report(form);
            leave('지출을 기록했어요', undefined, { isShowInspectionGuide: payload.isInspectionLogGuide });
          },
        },
      );
    },
    update: ({ vehicleId, id }: StoredEntry, changes: ExpenditureLogForm) =>
      updating.write({ vehicleId, id, changes }, { onSuccess: () => leave('지출 기록을 수정했어요', id) }),
    remove: ({ vehicleId, id }: StoredEntry) =>
      deleting.write({ vehicleId, id }, { onSuccess: () => leave('지출 기록을 삭제했어요', id) }),
  };
}
