import type { ExpenditureLog } from '@/features/expenditure/expenditureLogApi';

/** Entries that repeat each other monthly. */
type Series = {
  /** The first one's. */
  id: number;
  /** Of the month; shorter months take their last one. */
  day: number;
  /** When the next copy is due: the latest entry alone knows. */
  next?: string;
};

export type StoredExpense = Omit<ExpenditureLog, 'gasStation' | 'cumulativeMileage'> & {
  vehicleId: number;
  /** Once it has been a monthly one. */
  series?: Series;
  /** Where the odometer's log holds the mileage. */
  readingId?: number;
};
