import type { World } from '../world';
import type { StoredReading } from './seed';

type Values = Omit<StoredReading, 'id'>;

/** The higher readings of the same day, which the given one corrects. */
const mistaken = (readings: StoredReading[], { vehicleId, drivingDate, cumulativeMileage }: Values) =>
  readings.filter(
    (one) =>
      one.vehicleId === vehicleId && one.drivingDate === drivingDate && one.cumulativeMileage > cumulativeMileage,
  );

/** Stores a new reading, or changes the one with the given id. */
export function keepReading({ carManage }: World, values: Values, id?: number): StoredReading {
  const known = carManage.readings.find((one) => one.id === id);
  const kept = known ?? { id: Math.max(30_000, ...carManage.readings.map((one) => one.id)) + 1, ...values };
  Object.assign(kept, values);
  const gone = mistaken(carManage.readings, kept);
  carManage.readings = [...carManage.readings.filter((one) => one !== kept && !gone.includes(one)), kept];
  return kept;
}
