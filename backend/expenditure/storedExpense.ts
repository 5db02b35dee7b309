import type { ExpenditureType } from '@/features/expenditure/categories';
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

/** A category that the service has added since this version of the app. */
export const NEWER_CATEGORY = 'ACCESSORY' as ExpenditureType;

export type StoredExpense = Omit<ExpenditureLog, 'gasStation' | 'cumulativeMileage' | 'amount'> & {
  amount: number;
  vehicleId: number;
  /** Only for monthly entries and their copies. */
  series?: Series;
  /** The id of the odometer reading that came with the entry. */
  readingId?: number;
};
