import { dayjs } from '@/core/date';
import { setTimeZone } from '../../../../test/timeZone';
import { timeAgo } from './timeAgo';

const HOUR = 3600;
test.each([
  // The server's clock may be ahead of the phone's.
  [-30, '지금'],
  [59, '지금'],
  [60, '1분'],
  [HOUR - 1, '59분'],
  [HOUR, '1시간'],
  [24 * HOUR - 1, '23시간'],
  [24 * HOUR, '어제'],
  [48 * HOUR, '2일'],
  [72 * HOUR, dayjs().subtract(3, 'day').format('M.DD')],
])('a message that is %d seconds old shows "%s"', (seconds, text) => {
  expect(timeAgo(dayjs().subtract(seconds, 'second').toISOString(), new Date())).toBe(text);
});

test.each([
  '2026-12-24T18:20:00',
  '2026-12-24 18:20:00',
  '20261224182000',
  '2026-12-24T18:20:00+0900',
  '2026-12-24T09:20:00Z',
])('a time that names no zone is Korean, also on a phone abroad: %s', (sentAt) => {
  setTimeZone('America/Los_Angeles');
  expect(timeAgo(sentAt, new Date('2026-12-24T14:20:00Z'))).toBe('5시간');
  setTimeZone('Asia/Seoul');
});
