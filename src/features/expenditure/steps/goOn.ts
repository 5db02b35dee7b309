import { push } from '@/core/navigation';
import type { EntryStep, ExpenditureLogForm } from '../routes';

type Further =
  | 'ExpenditureLogSelectInsurance'
  | 'ExpenditureLogSelectRepair'
  | 'ExpenditureLogAmountWrite'
  | 'ExpenditureLogRepairPrice';

/** Opens the next step with the values so far. */
export const goOn = (next: Further, { depth = 1 }: EntryStep, form: ExpenditureLogForm) =>
  push(next, { form, depth: depth + 1 });

/** Ends the last step: opens the entry form, or hands a single changed field back to it. */
export const finish = ({ onSubmit, depth = 1 }: EntryStep, form: ExpenditureLogForm) =>
  onSubmit ? onSubmit(form) : push('ExpenditureLogDetail', { type: 'CREATE', form, depth: depth + 1 });
