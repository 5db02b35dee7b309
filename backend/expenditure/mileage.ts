import { keepReading } from '../car-manage/readings';
import type { World } from '../world';
import type { StoredExpense } from './storedExpense';

/** An entry's mileage. It stands in the odometer reading that `readingId` names, not in the entry. */
export const mileageOf = ({ carManage }: World, { readingId }: StoredExpense) =>
  carManage.readings.find(({ id }) => id === readingId)?.cumulativeMileage;

/** Stores an entry's mileage as a reading. If the entry's day has changed, the reading moves to the new day. */
export function keepMileage(world: World, entry: StoredExpense, cumulativeMileage?: number | null, formerDay?: string) {
  const { vehicleId, readingId, expenditureDate: day } = entry;
  if (!cumulativeMileage) return;
  const known = world.carManage.readings.find(({ id }) => id === readingId);
  const drivingDate = known && day === formerDay ? known.drivingDate : day;
  entry.readingId = keepReading(world, { vehicleId, drivingDate, cumulativeMileage }, readingId).id;
}

/** Deletes entries with their odometer readings. */
export function drop({ expenditure, carManage }: World, gone: StoredExpense[]) {
  expenditure.entries = expenditure.entries.filter((one) => !gone.includes(one));
  const readings = gone.map(({ readingId }) => readingId);
  carManage.readings = carManage.readings.filter(({ id }) => !readings.includes(id));
}
