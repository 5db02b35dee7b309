import type { ExpenditureLog } from '@/features/expenditure/expenditureLogApi';

/** The series of a monthly entry and its copies. */
type Series = {
  /** The id of its first entry. */
  id: number;
  /** The day of the month. In shorter months it is the last day. */
  day: number;
  /** The date of the next copy. Only the latest entry has it. */
  next?: string;
};

export type StoredExpense = Omit<ExpenditureLog, 'gasStation' | 'cumulativeMileage' | 'amount'> & {
  amount: number;
  vehicleId: number;
  /** Only for monthly entries and their copies. */
  series?: Series;
  /** The id of the odometer reading that came with the entry. */
  readingId?: number;
};
