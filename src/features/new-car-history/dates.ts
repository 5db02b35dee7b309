import type { DateArray } from '@/api/rest/newCar.types';
import { now } from '@/core/clock';
import { arrayToDate, dayjs } from '@/core/date';

const HOUR = 60 * 60 * 1000;
/** Hours in which dealers can send quotes for a request. */
const QUOTE_HOURS = 24;
/** Days in which a cancelled request can be sent again, and days after which a request is deleted. */
const RETRY_DAYS = 14;
const DELETION_DAYS = 180;

/** The moment of a date array, which is in UTC; NaN if more than the seconds is missing. */
const instantOf = ([year = Number.NaN, month = Number.NaN, day, hour, minute, second = 0]: DateArray) =>
  Date.UTC(year, month - 1, day, hour, minute, second);

/** Milliseconds that are left for quotes; less than 24 hours even when the phone's clock is behind. */
export const timeLeft = (requestDate: DateArray) =>
  Math.min(instantOf(requestDate) + QUOTE_HOURS * HOUR - now().getTime(), QUOTE_HOURS * HOUR - 1000);

/** "23 : 59 : 59" */
export function remainText(milliseconds: number) {
  const seconds = Math.floor(Math.max(0, milliseconds || 0) / 1000);
  return [seconds / 3600, (seconds / 60) % 60, seconds % 60]
    .map((part) => String(Math.floor(part)).padStart(2, '0'))
    .join(' : ');
}

/** "24. 03. 05": the very day that the server sends, which is the UTC day. It is not converted to the phone's time zone. */
export const dateText = (date: DateArray, daysLater = 0) =>
  dayjs(arrayToDate(date)).add(daysLater, 'day').format('YY. MM. DD');

export const deletionDate = (requestDate: DateArray) => dateText(requestDate, DELETION_DAYS);

export const canRetry = (cancelDate: DateArray, time: Date) =>
  time.getTime() <= instantOf(cancelDate) + RETRY_DAYS * 24 * HOUR;
