import type { DateArray } from '@/api/rest/newCar.types';

const DAY = 24 * 60 * 60 * 1000;
/** How far the clocks in Korea are ahead of UTC, in milliseconds. */
export const KOREA = 9 * 60 * 60 * 1000;

/** "2026-12-24T18:20:00", the clock in Korea. */
export const koreanTime = (time: Date) => new Date(time.getTime() + KOREA).toISOString().slice(0, 19);

/** "2026-12-24", the day in Korea that is so many days after a time. */
export const koreanDay = (time: Date, daysLater = 0) =>
  koreanTime(new Date(time.getTime() + daysLater * DAY)).slice(0, 10);

/** Whole days from one day to another, both written "2026-12-24". */
export const daysUntil = (day: string, today: string) => (Date.parse(day) - Date.parse(today)) / DAY;

/** A time as the back ends write it in lists of numbers, by UTC. */
export const dateArray = (time: Date): DateArray => [
  time.getUTCFullYear(),
  time.getUTCMonth() + 1,
  time.getUTCDate(),
  time.getUTCHours(),
  time.getUTCMinutes(),
  time.getUTCSeconds(),
];
