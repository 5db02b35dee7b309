import { dayjs } from '@/core/date';

/** "24.12.01~24.12.31"; without its last day "24.12.01~". */
export const validity = (startDate: string, expireDate: string) =>
  [startDate, expireDate].map((day) => (day ? dayjs(day).format('YY.MM.DD') : '')).join('~');

const UNITS = [
  ['day', '일'],
  ['hour', '시간'],
  ['minute', '분'],
] as const;

/**
 * The time left until a coupon ends, in its largest unit: "만료 6일전". It begins with "만료 7일전", on the seventh day before
 * the coupon's last day. Undefined earlier, and after the last day.
 */
export function countdown(expireDate: string, now: Date) {
  // A coupon can be used until the end of its last day, which may come with a time.
  const endTime = dayjs(expireDate).startOf('day').add(1, 'day');
  if (!expireDate || endTime.diff(now, 'day') > 7) return undefined;
  const timeLeft = UNITS.map(([unit, name]) => ({ count: endTime.diff(now, unit), name })).find(
    ({ count }) => count > 0,
  );
  return timeLeft && `만료 ${timeLeft.count}${timeLeft.name}전`;
}
