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

/** What the form holds: the entry as it is known, anew after each reading, until the first change makes it a draft. */
export function useEntryForm(stored?: ExpenditureLog, given?: ExpenditureLogForm) {
  const [draft, setDraft] = useState<ExpenditureLogForm>();
  const form = draft ?? (given ? begun(given) : stored);
  return {
    form,
    isChanged: draft !== undefined,
    change: (part: ExpenditureLogForm) => setDraft({ ...form, ...part }),
  };
}
