import type { StoredExpense } from './storedExpense';

function dayIn(month: string, day: number) {
  const [year = 0, number = 0] = month.split('-').map(Number);
  const last = new Date(Date.UTC(year, number, 0)).getUTCDate();
  return `${month}-${String(Math.min(day, last)).padStart(2, '0')}`;
}

function monthAfter(date: string) {
  const [year = 0, number = 0] = date.split('-').map(Number);
  return new Date(Date.UTC(year, number)).toISOString().slice(0, 7);
}

/** The fields that make an entry the first of a monthly series. */
export function repeating({ id, expenditureDate }: Pick<StoredExpense, 'id' | 'expenditureDate'>) {
  const day = Number(expenditureDate.slice(8));
  return { isMonthlyExpenditure: true, series: { id, day, next: dayIn(monthAfter(expenditureDate), day) } };
}

/** Adds the copies of monthly entries that are due by today. */
export function repeatDue(expenditure: { entries: StoredExpense[]; lastId: number }, today: string) {
  // New copies join the list that is being gone through: they may be due for a copy as well.
  for (const entry of expenditure.entries) {
    const { series } = entry;
    if (!series?.next || series.next > today) continue;
    expenditure.lastId += 1;
    expenditure.entries.push({
      ...entry,
      id: expenditure.lastId,
      expenditureDate: series.next,
      series: { ...series, next: dayIn(monthAfter(series.next), series.day) },
      canceledDt: undefined,
      readingId: undefined,
    });
    entry.series = { id: series.id, day: series.day };
  }
}

/** The later copies of an entry, which are changed or deleted with it. */
export const copiesAfter = (entries: StoredExpense[], { series, expenditureDate }: StoredExpense) =>
  entries.filter((one) => series && one.series?.id === series.id && one.expenditureDate > expenditureDate);

/** Moves the entry's later copies to the entry's new day of the month. */
export function followDay(entry: StoredExpense, copies: StoredExpense[]) {
  const day = Number(entry.expenditureDate.slice(8));
  const moved = (date: string) => dayIn(date.slice(0, 7), day);
  for (const copy of copies) copy.expenditureDate = moved(copy.expenditureDate);
  for (const one of [entry, ...copies]) {
    if (one.series) one.series = { ...one.series, day, next: one.series.next && moved(one.series.next) };
  }
}
