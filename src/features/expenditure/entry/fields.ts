import type { MyCar } from '@/api/rest/driver.types';
import { closeScreens, push } from '@/core/navigation';
import { withMainCar } from '@/gates/withMainCar';
import type { ExpenditureLog } from '../expenditureLogApi';
import type { ExpenditureLogForm } from '../routes';

/** The props of each field of the entry form. */
export type EntryFieldProps = {
  form: ExpenditureLogForm;
  change: (part: ExpenditureLogForm) => void;
  /** The entry as the server has it; missing for a new one. */
  stored?: ExpenditureLog;
  car?: MyCar;
};

/** Calls `open` with the entry's car, once that has loaded. */
export const withCarOf = ({ car }: EntryFieldProps, open: (car: MyCar) => unknown) =>
  car ? open(car) : withMainCar((_, mainCar) => open(mainCar));

type Step =
  | 'ExpenditureLogAmountWrite'
  | 'ExpenditureLogSelectInsurance'
  | 'ExpenditureLogSelectRepair'
  | 'ExpenditureLogRepairPrice'
  | 'ExpenditureLogMemo';

/** Opens the step that changes one field. Its result closes `screens` screens: some steps lead on to a second one. */
export const editIn = (step: Step, { form, change }: EntryFieldProps, screens = 1) =>
  push(step, {
    form,
    onSubmit: (changed) => {
      change(changed);
      closeScreens(screens);
    },
  });
