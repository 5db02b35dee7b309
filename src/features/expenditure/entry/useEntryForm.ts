import { useState } from 'react';
import { type CalendarDate, handleFormattedSelectedServerDate, useTodayDate } from '@/core/calendarDate';
import type { ExpenditureLog } from '../expenditureLogApi';
import type { ExpenditureLogForm } from '../routes';

/** The values of a new entry from the steps or a payment notice, completed with defaults. */
const withDefaults = (values: ExpenditureLogForm, today: CalendarDate): ExpenditureLogForm => ({
  ...values,
  amount: values.amount ?? 0,
  expenditureDate: values.expenditureDate || handleFormattedSelectedServerDate(today),
  shopName: values.shopName ?? '',
});

/** The fields that a step has changed: it hands back the whole form. */
const changedFields = (part: ExpenditureLogForm, form: ExpenditureLogForm = {}): ExpenditureLogForm =>
  Object.fromEntries(Object.entries(part).filter(([name, value]) => value !== form[name as keyof ExpenditureLogForm]));

/** The form's values: the user's changes, and for all other fields the initial or the latest stored values. */
export function useEntryForm(storedEntry?: ExpenditureLog, initialForm?: ExpenditureLogForm) {
  const [changes, setChanges] = useState<ExpenditureLogForm>();
  const today = useTodayDate();
  // A repair that was entered on 31 December belongs to that day, also if the user saves it the next morning.
  const [openingDay] = useState(today);
  const baseForm = initialForm ? withDefaults(initialForm, openingDay) : storedEntry;
  const form = baseForm && { ...baseForm, ...changes };
  return {
    form,
    changes,
    change: (part: ExpenditureLogForm) => setChanges({ ...changes, ...changedFields(part, form) }),
  };
}
