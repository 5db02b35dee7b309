import type { StoredExpense } from './storedExpense';

/** The date in a month (YYYY-MM) on that day, or on its last day if the month is shorter. */
function dateIn(month: string, day: number) {
  const [year = 0, monthNumber = 0] = month.split('-').map(Number);
  const lastDay = new Date(Date.UTC(year, monthNumber, 0)).getUTCDate();
  return `${month}-${String(Math.min(day, lastDay)).padStart(2, '0')}`;
}

function monthAfter(date: string) {
  const [year = 0, monthNumber = 0] = date.split('-').map(Number);
  return new Date(Date.UTC(year, monthNumber)).toISOString().slice(0, 7);
}

/** Returns the fields that make an entry the first of a monthly series. An old one is not repeated for past months. */
export function startSeries({ id, expenditureDate }: Pick<StoredExpense, 'id' | 'expenditureDate'>, today: string) {
  const day = Number(expenditureDate.slice(8));
  const months = [monthAfter(expenditureDate), today.slice(0, 7), monthAfter(today)];
  const next = months.map((month) => dateIn(month, day)).find((date) => date >= today);
  return { isMonthlyExpenditure: true, series: { id, day, next } };
}

/** Adds the copies of monthly entries that are due by today. */
export function addDueCopies(expenditure: { entries: StoredExpense[]; lastId: number }, today: string) {
  // The loop also reaches the copies that it adds: they may be due for a copy as well.
  for (const entry of expenditure.entries) {
    const { series } = entry;
    if (!series?.next || series.next > today) continue;
    expenditure.lastId += 1;
    expenditure.entries.push({
      ...entry,
      id: expenditure.lastId,
      expenditureDate: series.next,
      series: { ...series, next: dateIn(monthAfter(series.next), series.day) },
      canceledDt: undefined,
      readingId: undefined,
    });
    entry.series = { id: series.id, day: series.day };
  }
}

/** The later copies of an entry, which are changed or deleted with it. */
export const laterCopies = (entries: StoredExpense[], { series, expenditureDate }: StoredExpense) =>
  entries.filter((copy) => series && copy.series?.id === series.id && copy.expenditureDate > expenditureDate);

/** Moves the entry's later copies to the entry's new day of the month. */
export function moveCopies(entry: StoredExpense, copies: StoredExpense[]) {
  const day = Number(entry.expenditureDate.slice(8));
  const moveDate = (date: string) => dateIn(date.slice(0, 7), day);
  for (const copy of copies) copy.expenditureDate = moveDate(copy.expenditureDate);
  for (const movedEntry of [entry, ...copies]) {
    const { series } = movedEntry;
    if (series) movedEntry.series = { ...series, day, next: series.next && moveDate(series.next) };
  }
}
