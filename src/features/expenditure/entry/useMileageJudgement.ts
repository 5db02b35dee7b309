import { useJudgement } from '@/features/car-manage/shared';
import type { ExpenditureLog } from '../expenditureLogApi';
import type { ExpenditureLogForm } from '../routes';

/** The odometer reading that the log has for a stored entry. */
export const readingOf = (entry?: ExpenditureLog) =>
  entry?.cumulativeMileage
    ? { drivingDate: entry.expenditureDate, cumulativeMileage: entry.cumulativeMileage }
    : undefined;

/** The judgement of the entry's odometer reading: its number and its day can be changed in several places. */
export function useMileageJudgement(vehicleId = 0, form: ExpenditureLogForm = {}, storedEntry?: ExpenditureLog) {
  const { expenditureDate: drivingDate = '', cumulativeMileage } = form;
  const oldReading = readingOf(storedEntry);
  const isStored = oldReading?.drivingDate === drivingDate && oldReading.cumulativeMileage === cumulativeMileage;
  return useJudgement(
    { vehicleId, drivingDate, cumulativeMileage: cumulativeMileage ?? undefined, oldReading },
    !cumulativeMileage || isStored,
  );
}
