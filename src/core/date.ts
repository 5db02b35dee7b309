import dayjs from 'dayjs';
import korean from 'dayjs/locale/ko';

/** A missing date is shown as "-", not as the library's "Invalid Date". */
const locale = { ...korean, invalidDate: '-' };
dayjs.locale(locale);

/** The date library in Korean. All of its plugins are added here. */
export { dayjs };

/**
 * A back end's date-time, [year, month from 1, day, hour, minute, second?], on the phone's clock. Without its day, hour
 * or minute it is an invalid date, neither before nor after any other.
 */
export const arrayToDate = ([
  year = Number.NaN,
  month = Number.NaN,
  day = Number.NaN,
  hour = Number.NaN,
  minute = Number.NaN,
  second = 0,
]: readonly number[]) => new Date(year, month - 1, day, hour, minute, second);
