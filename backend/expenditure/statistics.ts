import type { ExpenditureBestStatistics, ExpenditureMonthlyStatistics } from '@/features/expenditure/expenditureLogApi';
import type { StoredExpense } from './storedExpense';

/** Cancelled payments do not count. */
export const counts = ({ canceledDt }: StoredExpense) => !canceledDt;
export const sum = (entries: StoredExpense[]) =>
  entries.filter(counts).reduce((total, { amount }) => total + amount, 0);

function sums<Name extends string>(entries: StoredExpense[], nameOf: (entry: StoredExpense) => Name) {
  const names = [...new Set(entries.filter(counts).map(nameOf))];
  return names.map((name) => ({ name, amount: sum(entries.filter((entry) => nameOf(entry) === name)) }));
}

export function monthly(log: StoredExpense[]): ExpenditureMonthlyStatistics {
  const months = sums(log, ({ expenditureDate }) => expenditureDate.slice(0, 7)).reverse();
  return {
    average: Math.round(sum(log) / Math.max(months.length, 1)),
    monthlyList: months.map(({ name, amount }) => ({ expenditureDate: name, amount })),
  };
}

/** The category with the highest costs of the given month. */
export function best(log: StoredExpense[], month: string): ExpenditureBestStatistics | null {
  const entries = log.filter(({ expenditureDate }) => expenditureDate.startsWith(month));
  const [first] = sums(entries, ({ expenditureType }) => expenditureType).sort((a, b) => b.amount - a.amount);
  return first ? { amount: first.amount, expenditureType: first.name } : null;
}
