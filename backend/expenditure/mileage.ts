import { storeReading } from '../car-manage/readings';
import type { World } from '../world';
import type { StoredExpense } from './storedExpense';

/** An entry's mileage. It is stored in the odometer reading with the id `readingId`, not in the entry. */
export const mileageOf = ({ carManage }: World, { readingId }: StoredExpense) =>
  carManage.readings.find(({ id }) => id === readingId)?.cumulativeMileage;

/**
 * Stores an entry's mileage as a reading of the entry's day. If neither has changed, the reading keeps its own day, which
 * the user may have changed in the driving log.
 */
export function storeMileage(
  world: World,
  entry: StoredExpense,
  cumulativeMileage?: number | null,
  formerDay?: string,
) {
  const { vehicleId, readingId, expenditureDate: day } = entry;
  if (!cumulativeMileage) return;
  const storedReading = world.carManage.readings.find(({ id }) => id === readingId);
  if (day === formerDay && cumulativeMileage === storedReading?.cumulativeMileage) return;
  entry.readingId = storeReading(world, { vehicleId, drivingDate: day, cumulativeMileage }, readingId).id;
}

/** Deletes entries with their odometer readings. */
export function deleteEntries({ expenditure, carManage }: World, deletedEntries: StoredExpense[]) {
  expenditure.entries = expenditure.entries.filter((entry) => !deletedEntries.includes(entry));
  const readingIds = deletedEntries.map(({ readingId }) => readingId);
  carManage.readings = carManage.readings.filter(({ id }) => !readingIds.includes(id));
}
