import { dayjs } from '@/core/date';

const MINUTE = 60;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;

/** In minutes. */
const KOREAN_OFFSET = 9 * 60;

/** The server's times are Korean where they name no zone. */
function timeOf(sentAt: string) {
  const time = dayjs(sentAt);
  return /(Z|[+-]\d\d:?\d\d)$/i.test(sentAt) ? time : time.add(time.utcOffset() - KOREAN_OFFSET, 'minute');
}

/** How long ago a message was sent; after some days, its date. */
export function timeAgo(sentAt: string, now: Date) {
  const seconds = dayjs(now).diff(timeOf(sentAt), 'second');
  if (seconds < MINUTE) return '지금';
  if (seconds < HOUR) return `${Math.floor(seconds / MINUTE)}분`;
  if (seconds < DAY) return `${Math.floor(seconds / HOUR)}시간`;
  if (seconds < 2 * DAY) return '어제';
  if (seconds < 3 * DAY) return '2일';
  return timeOf(sentAt).format('M.DD');
}
