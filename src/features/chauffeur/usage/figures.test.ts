import type { UsageRecord } from '../drivingAgentApi.types';
import { koreanTime } from '../serverTime';
import { endOf, kilometres } from './figures';

test.each([
  ['2024-05-01T15:30:00', '24. 5. 02. 00:30'],
  ['2024-05-01T05:05:00', '24. 5. 01. 14:05'],
  // On a phone in a country with summer time, this hour may not exist.
  ['2024-03-09T17:30:00', '24. 3. 10. 02:30'],
  [undefined, ''],
])('%s is %s in Korea', (text, shown) => expect(koreanTime(text).minute).toBe(shown));

const [done, cancelled, failed, paid] = ['done', 'cancelled', 'failed', 'paid'];
test.each<[Partial<UsageRecord>, string | undefined]>([
  [{ status: 'COMPLETE', completedAt: done }, done],
  [{ status: 'CANCEL_CALL', canceledAt: cancelled }, cancelled],
  [{ status: 'COMPLETE', completedAt: done, paymentFailedAt: failed }, failed],
  [{ status: 'COMPLETE', completedAt: done, paymentFailedAt: failed, paidAt: paid }, done],
])('the end of the call %j: %s', (usage, end) => expect(endOf(usage as UsageRecord)).toBe(end));

test.each([
  [12_345, '12.345km'],
  [1500, '1.5km'],
  [1_000_000, '1,000km'],
  [0, '-'],
  [undefined, '-'],
])('%s metres are %s', (metres, shown) => expect(kilometres(metres)).toBe(shown));
