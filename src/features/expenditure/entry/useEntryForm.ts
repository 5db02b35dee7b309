import { useState } from 'react';
import { handleFormattedSelectedServerDate, today } from '@/core/calendarDate';
import type { ExpenditureLog } from '../expenditureLogApi';
import type { ExpenditureLogForm } from '../routes';

/** A new entry as the steps or a payment notice have gathered it. */
const begun = (given: ExpenditureLogForm): ExpenditureLogForm => ({
  ...given,
  expenditureDate: given.expenditureDate || handleFormattedSelectedServerDate(today()),
  shopName: given.shopName ?? '',
});

/** The steps hand back the whole form: only what they have changed counts. */
const differing = (part: ExpenditureLogForm, form: ExpenditureLogForm = {}): ExpenditureLogForm =>
  Object.fromEntries(Object.entries(part).filter(([name, value]) => value !== form[name as keyof ExpenditureLogForm]));

/** What the user has changed lies on the entry, whose other fields follow each new reading. */
export function useEntryForm(stored?: ExpenditureLog, given?: ExpenditureLogForm) {
  const [changes, setChanges] = useState<ExpenditureLogForm>();
  const known = given ? begun(given) : stored;
  const form = known && { ...known, ...changes };
  return {
    form,
    changes,
    change: (part: ExpenditureLogForm) => setChanges({ ...changes, ...differing(part, form) }),
  };
}
