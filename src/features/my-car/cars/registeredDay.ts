import { dayjs } from '@/core/date';

const KOREAN_OFFSET = 9 * 60 * 60_000;

/** How a car's day of registration is stored: as its beginning in Korea, wherever the phone is. */
export const beginningOf = (day: string | Date) => new Date(`${dayjs(day).format('YYYY-MM-DD')}T00:00:00+09:00`);

/** The day of registration that a stored moment stands for. A text without a time zone names the day itself. */
export function registeredDay(moment: string | Date) {
  const date = dayjs(moment);
  const hasZone = moment instanceof Date || /T.*(Z|[+-]\d\d:?\d\d)$/.test(moment);
  return hasZone && date.isValid() ? dayjs(new Date(date.valueOf() + KOREAN_OFFSET).toISOString().slice(0, 10)) : date;
}
