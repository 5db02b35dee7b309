import type { MyCar } from '@/api/rest/driver.types';
import { closeScreens, push } from '@/core/navigation';
import { withMainCar } from '@/gates/withMainCar';
import type { ExpenditureLog } from '../expenditureLogApi';
import type { ExpenditureLogForm } from '../routes';

/** What each row of the entry form gets. */
export type EntryFieldProps = {
  form: ExpenditureLogForm;
  change: (part: ExpenditureLogForm) => void;
  /** The entry on the server; a new one has none. */
  stored?: ExpenditureLog;
  car?: MyCar;
};

/** For what needs the entry's car, which may still be on its way. */
export const withCarOf = ({ car }: EntryFieldProps, open: (car: MyCar) => unknown) =>
  car ? open(car) : withMainCar((_, mainCar) => open(mainCar));

type Step =
  | 'ExpenditureLogAmountWrite'
  | 'ExpenditureLogSelectInsurance'
  | 'ExpenditureLogSelectRepair'
  | 'ExpenditureLogRepairPrice'
  | 'ExpenditureLogMemo';

/** Opens the step of one field; its answer closes it, with a further one where it leads there. */
export const editIn = (step: Step, { form, change }: EntryFieldProps, screens = 1) =>
  push(step, {
    form,
    onSubmit: (changed) => {
      change(changed);
      closeScreens(screens);
    },
  });
