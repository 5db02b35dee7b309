import type { ExpenditureBestStatistics, ExpenditureMonthlyStatistics } from '@/features/expenditure/expenditureLogApi';
import type { StoredExpense } from './storedExpense';

/** Cancelled payments do not count. */
export const isCounted = ({ canceledDt }: StoredExpense) => !canceledDt;
export const sum = (entries: StoredExpense[]) =>
  entries.filter(isCounted).reduce((total, { amount }) => total + amount, 0);

/** The sum of the entries of each group, such as a month or a category. */
function sumsBy<Name extends string>(entries: StoredExpense[], nameOf: (entry: StoredExpense) => Name) {
  const groupNames = [...new Set(entries.filter(isCounted).map(nameOf))];
  return groupNames.map((name) => ({ name, amount: sum(entries.filter((entry) => nameOf(entry) === name)) }));
}

export function monthlyStatistics(log: StoredExpense[]): ExpenditureMonthlyStatistics {
  // The log begins with the latest entry, the statistics with the earliest month.
  const months = sumsBy(log, ({ expenditureDate }) => expenditureDate.slice(0, 7)).reverse();
  return {
    average: Math.round(sum(log) / Math.max(months.length, 1)),
    monthlyList: months.map(({ name, amount }) => ({ expenditureDate: name, amount })),
  };
}

/** The category with the highest costs of the given month; one without costs while there are none. */
export function topCategory(log: StoredExpense[], month: string): ExpenditureBestStatistics {
  const entries = log.filter(({ expenditureDate }) => expenditureDate.startsWith(month));
  const [top] = sumsBy(entries, ({ expenditureType }) => expenditureType).sort((a, b) => b.amount - a.amount);
  return { amount: top?.amount ?? 0, expenditureType: top?.name ?? '' };
}
