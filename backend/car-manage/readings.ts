import type { World } from '../world';
import type { StoredReading } from './seed';

type Values = Omit<StoredReading, 'id'>;

/** The higher readings of the same day: a lower reading corrects them. */
const findMistakes = (readings: StoredReading[], { vehicleId, drivingDate, cumulativeMileage }: Values) =>
  readings.filter(
    (reading) =>
      reading.vehicleId === vehicleId &&
      reading.drivingDate === drivingDate &&
      reading.cumulativeMileage > cumulativeMileage,
  );

/** Stores a new reading, or changes the one with the given id. */
export function storeReading({ carManage }: World, values: Values, id?: number): StoredReading {
  const storedReading = carManage.readings.find((reading) => reading.id === id);
  const savedReading = {
    id: storedReading?.id ?? Math.max(30_000, ...carManage.readings.map((reading) => reading.id)) + 1,
    ...values,
  };
  const mistakes = findMistakes(carManage.readings, savedReading);
  carManage.readings = [
    ...carManage.readings.filter((reading) => reading !== storedReading && !mistakes.includes(reading)),
    savedReading,
  ];
  return savedReading;
}
