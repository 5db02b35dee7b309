import { dayjs, parseKoreanTime } from '@/core/date';

const MINUTE = 60;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;

/** How long ago a message was sent; after some days, its date. */
export function timeAgo(sentAt: string, now: Date) {
  const seconds = dayjs(now).diff(parseKoreanTime(sentAt), 'second');
  if (seconds < MINUTE) return '지금';
  if (seconds < HOUR) return `${Math.floor(seconds / MINUTE)}분`;
  if (seconds < DAY) return `${Math.floor(seconds / HOUR)}시간`;
  if (seconds < 2 * DAY) return '어제';
  if (seconds < 3 * DAY) return '2일';
  return parseKoreanTime(sentAt).format('M.DD');
}
