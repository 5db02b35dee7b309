import { push } from '@/core/navigation';
import type { EntryStep, ExpenditureLogForm } from '../routes';
import { tellOfMonthlyEntry } from '../tellOfMonthlyEntry';

type NextStep =
  | 'ExpenditureLogSelectInsurance'
  | 'ExpenditureLogSelectRepair'
  | 'ExpenditureLogAmountWrite'
  | 'ExpenditureLogRepairPrice';

/** Opens the next step with the values so far. */
export const openNextStep = (step: NextStep, { depth = 1 }: EntryStep, form: ExpenditureLogForm) =>
  push(step, { form, depth: depth + 1 });

/** Ends the last step: opens the entry form, or hands a single changed field back to it. */
export function finishSteps({ onSubmit, depth = 1 }: EntryStep, form: ExpenditureLogForm) {
  if (onSubmit) return onSubmit(form);
  // The insurance step has turned the repetition on by itself. A yearly premium would count twelve times.
  if (form.isMonthlyExpenditure) tellOfMonthlyEntry();
  return push('ExpenditureLogDetail', { type: 'CREATE', form, depth: depth + 1 });
}
