import { koreanDay } from '../day';
import type { SeedOptions } from '../worlds';
import { seedItems } from './items';

export type StoredReading = { id: number; vehicleId: number; drivingDate: string; cumulativeMileage: number };

/** The readings get `firstId` and the ids after it, which no other log may use. */
type Log = { vehicleId: number; firstId: number; count: number; daysBetween: number; lastMileage: number };

/** A log of readings that ends yesterday. */
export const createReadings = (
  now: Date,
  { vehicleId, firstId, count, daysBetween, lastMileage }: Log,
): StoredReading[] =>
  Array.from({ length: count }, (_, index) => {
    const stepsBack = count - 1 - index;
    // Less than 1, so that no reading is higher than the next one. Not random: every world gets the same log.
    const unevenness = ((stepsBack * stepsBack * 7) % 23) / 30;
    return {
      id: firstId + index,
      vehicleId,
      drivingDate: koreanDay(now, -1 - Math.floor(stepsBack * daysBetween)),
      // About 31 km a day.
      cumulativeMileage: lastMileage - Math.round(31 * daysBetween * (stepsBack + unevenness)),
    };
  });

/** 김민준's main car has a log, his second car has none. */
export const seedCarManage = ({ now }: SeedOptions) => ({
  readings: createReadings(now, { vehicleId: 2001, firstId: 30_001, count: 45, daysBetween: 9, lastMileage: 41_032 }),
  items: seedItems(now),
});
