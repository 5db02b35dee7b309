import { useState } from 'react';
import { type CalendarDate, handleFormattedSelectedServerDate, useTodayDate } from '@/core/calendarDate';
import type { ExpenditureLog } from '../expenditureLogApi';
import type { ExpenditureLogForm } from '../routes';

/** The values of a new entry from the steps or a payment notice, completed with defaults. */
const withDefaults = (given: ExpenditureLogForm, today: CalendarDate): ExpenditureLogForm => ({
  ...given,
  expenditureDate: given.expenditureDate || handleFormattedSelectedServerDate(today),
  shopName: given.shopName ?? '',
});

/** The fields that a step has changed: it hands back the whole form. */
const differing = (part: ExpenditureLogForm, form: ExpenditureLogForm = {}): ExpenditureLogForm =>
  Object.fromEntries(Object.entries(part).filter(([name, value]) => value !== form[name as keyof ExpenditureLogForm]));

/** The form's values: the user's changes, and for all other fields the latest stored ones. */
export function useEntryForm(stored?: ExpenditureLog, given?: ExpenditureLogForm) {
  const [changes, setChanges] = useState<ExpenditureLogForm>();
  const today = useTodayDate();
  const known = given ? withDefaults(given, today) : stored;
  const form = known && { ...known, ...changes };
  return {
    form,
    changes,
    change: (part: ExpenditureLogForm) => setChanges({ ...changes, ...differing(part, form) }),
  };
}
