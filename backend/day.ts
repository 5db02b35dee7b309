const DAY = 24 * 60 * 60 * 1000;
const KOREA = 9 * 60 * 60 * 1000;

/** "2026-12-24", the day in Korea that is so many days after a time. */
export const koreanDay = (time: Date, daysLater = 0) =>
  new Date(time.getTime() + KOREA + daysLater * DAY).toISOString().slice(0, 10);
