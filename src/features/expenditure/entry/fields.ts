import type { MyCar } from '@/api/rest/driver.types';
import { closeScreens, push } from '@/core/navigation';
import type { useJudgement } from '@/features/car-manage/shared';
import { withMainCar } from '@/gates/withMainCar';
import type { ExpenditureLog } from '../expenditureLogApi';
import type { ExpenditureLogForm } from '../routes';

/** The props of each field of the entry form. */
export type EntryFieldProps = {
  form: ExpenditureLogForm;
  change: (part: ExpenditureLogForm) => void;
  /** The entry as the server has it; missing for a new one. */
  storedEntry?: ExpenditureLog;
  /** The entry's car. For a new entry it is the main car, which may still have to load. */
  car?: MyCar;
  /** The server's judgement of the entry's odometer reading. */
  mileageJudgement?: ReturnType<typeof useJudgement>['judgement'];
};

/** Calls `open` with the entry's car, once that has loaded. */
export const withEntryCar = ({ car }: EntryFieldProps, open: (car: MyCar) => unknown) =>
  car ? open(car) : withMainCar((_, mainCar) => open(mainCar));

type Step =
  | 'ExpenditureLogAmountWrite'
  | 'ExpenditureLogSelectInsurance'
  | 'ExpenditureLogSelectRepair'
  | 'ExpenditureLogRepairPrice'
  | 'ExpenditureLogMemo';

/** Opens the step that changes one field. `screens`: how many screens its result closes, as some steps open another. */
export const openStep = (step: Step, { form, change, storedEntry }: EntryFieldProps, screens = 1) =>
  push(step, {
    form,
    isMonthlyExpense: storedEntry?.isMonthlyExpenditure,
    onSubmit: (changedForm) => {
      change(changedForm);
      closeScreens(screens);
    },
  });
