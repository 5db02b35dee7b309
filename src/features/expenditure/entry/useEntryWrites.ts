import { useAnalytics } from '@/api/analytics/useAnalytics';
import { closeScreens, type Routes, returnTo } from '@/core/navigation';
import { Toast } from '@/design-system/Toast';
import { withMainCar } from '@/gates/withMainCar';
import { EXPENDITURE_LOG_CATEGORY } from '../categories';
import type { ExpenditureLog } from '../expenditureLogApi';
import {
  useExpenditureLogCreate,
  useExpenditureLogDelete,
  useExpenditureLogFlipMonthlyStatus,
  useExpenditureLogUpdate,
} from '../writes';
import { type CompleteForm, changedEntry, newEntry } from './entryBody';

type Entry = {
  vehicleId?: number;
  stored?: ExpenditureLog;
  /** The form and the steps below it. */
  depth: number;
};

/** The writes of the entry form, each of which leads on to the log. */
export function useEntryWrites({ vehicleId = 0, stored, depth }: Entry) {
  const { sendEvent } = useAnalytics();
  const creating = useExpenditureLogCreate();
  const updating = useExpenditureLogUpdate();
  const flipping = useExpenditureLogFlipMonthlyStatus();
  const deleting = useExpenditureLogDelete();

  const leave = (text: string, params?: Routes['ExpenditureLogList']) => {
    Toast.info('manage', { text });
    closeScreens(depth);
    returnTo('ExpenditureLogList', params);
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

  const create = (form: CompleteForm) =>
    withMainCar((mainCar) => {
      // Not waited for here: the form shows itself that it is being sent.
      void creating.write(
        { vehicleId: mainCar, data: newEntry(form) },
        {
          onSuccess: ({ payload }) => {
            report(form);
            leave('지출을 기록했어요', { isShowInspectionGuide: payload.isInspectionLogGuide });
          },
        },
      );
    });

  const update = (form: CompleteForm, { id, isMonthlyExpenditure: wasMonthly }: ExpenditureLog) => {
    const { isMonthlyExpenditure = false } = form;
    const put = () =>
      updating.write({ vehicleId, id, data: changedEntry(form) }, { onSuccess: () => leave('지출 기록을 수정했어요') });
    if (isMonthlyExpenditure === wasMonthly) return put();
    return flipping.write({ vehicleId, id, isMonthlyExpenditure }, { onSuccess: put });
  };

  return {
    isWriting: [creating, updating, flipping, deleting].some(({ isWriting }) => isWriting),
    create,
    update,
    remove: () =>
      stored && deleting.write({ vehicleId, id: stored.id }, { onSuccess: () => leave('지출 기록을 삭제했어요') }),
  };
}
