import { push } from '@/core/navigation';
import type { EntryStep, ExpenditureLogForm } from '../routes';

type Further =
  | 'ExpenditureLogSelectInsurance'
  | 'ExpenditureLogSelectRepair'
  | 'ExpenditureLogAmountWrite'
  | 'ExpenditureLogRepairPrice';

/** Opens the next step with what is known by now. */
export const goOn = (next: Further, { depth = 1 }: EntryStep, form: ExpenditureLogForm) =>
  push(next, { form, depth: depth + 1 });

/** After the last step the whole entry is shown before it is saved; a single field goes back to who asked for it. */
export const finish = ({ onSubmit, depth = 1 }: EntryStep, form: ExpenditureLogForm) =>
  onSubmit ? onSubmit(form) : push('ExpenditureLogDetail', { type: 'CREATE', form, depth: depth + 1 });
