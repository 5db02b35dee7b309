import { keepReading } from '../car-manage/readings';
import type { World } from '../world';
import type { StoredExpense } from './storedExpense';

/** An entry's mileage is a reading of the odometer, kept there alone: whichever is corrected, both are. */
export const mileageOf = ({ carManage }: World, { readingId }: StoredExpense) =>
  carManage.readings.find(({ id }) => id === readingId)?.cumulativeMileage;

/** Keeps what the entry tells. Its reading moves with it, but keeps a day that has been corrected by itself. */
export function keepMileage(world: World, entry: StoredExpense, cumulativeMileage?: number | null, dayBefore?: string) {
  const { vehicleId, readingId, expenditureDate: day } = entry;
  if (!cumulativeMileage) return;
  const known = world.carManage.readings.find(({ id }) => id === readingId);
  const drivingDate = known && day === dayBefore ? known.drivingDate : day;
  entry.readingId = keepReading(world, { vehicleId, drivingDate, cumulativeMileage }, readingId).id;
}

/** Entries go with the readings that they have brought. */
export function drop({ expenditure, carManage }: World, gone: StoredExpense[]) {
  expenditure.entries = expenditure.entries.filter((one) => !gone.includes(one));
  const readings = gone.map(({ readingId }) => readingId);
  carManage.readings = carManage.readings.filter(({ id }) => !readings.includes(id));
}
