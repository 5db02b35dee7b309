import { koreanDay } from '../day';
import type { Start } from '../worlds';
import { seedItems } from './items';

export type StoredReading = { id: number; vehicleId: number; drivingDate: string; cumulativeMileage: number };

type Log = { vehicleId: number; firstId: number; count: number; daysBetween: number; latest: number };

/** A log of readings that ends yesterday. */
export const readings = (now: Date, { vehicleId, firstId, count, daysBetween, latest }: Log): StoredReading[] =>
  Array.from({ length: count }, (_, index) => {
    const back = count - 1 - index;
    return {
      id: firstId + index,
      vehicleId,
      drivingDate: koreanDay(now, -1 - Math.floor(back * daysBetween)),
      // About 31 km a day, uneven but the same in every world.
      cumulativeMileage: latest - Math.round(31 * daysBetween * (back + ((back * back * 7) % 23) / 30)),
    };
  });

/** 김민준's main car has a log, his second car has none. */
export const seedCarManage = ({ now }: Start) => ({
  readings: readings(now, { vehicleId: 2001, firstId: 30_001, count: 45, daysBetween: 9, latest: 41_032 }),
  items: seedItems(now),
});
