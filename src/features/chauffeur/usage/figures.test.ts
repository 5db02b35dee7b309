import { setTimeZone } from '../../../../test/timeZone';
import type { UsageRecord } from '../drivingAgentApi.types';
import { koreanTime } from '../serverTime';
import { endTimeOf, kilometresText } from './figures';

describe('on a phone in New York', () => {
  beforeAll(() => setTimeZone('America/New_York'));
  afterAll(() => setTimeZone('Asia/Seoul'));

  test.each([
    ['2024-05-01T15:30:00', '24. 5. 02. 00:30'],
    ['2024-05-01T05:05:00', '24. 5. 01. 14:05'],
    // New York's clocks skip this hour, because summer time begins.
    ['2024-03-09T17:30:00', '24. 3. 10. 02:30'],
    ['2024-05-01T15:30:00.000Z', '24. 5. 02. 00:30'],
    ['2024-05-01T15:30:00+00:00', '24. 5. 02. 00:30'],
    [undefined, ''],
  ])("the server's time %s is shown as %s, as in Korea", (serverTime, expected) =>
    expect(koreanTime(serverTime).dateTime).toBe(expected),
  );
});

const [completedAt, canceledAt, paymentFailedAt, paidAt] = ['done', 'cancelled', 'failed', 'paid'];
test.each<[Partial<UsageRecord>, string | undefined]>([
  [{ status: 'COMPLETE', completedAt }, completedAt],
  [{ status: 'CANCEL_CALL', canceledAt }, canceledAt],
  [{ status: 'COMPLETE', completedAt, paymentFailedAt }, paymentFailedAt],
  [{ status: 'COMPLETE', completedAt, paymentFailedAt, paidAt }, completedAt],
])('the call %j has ended at the time "%s"', (usage, expected) =>
  expect(endTimeOf(usage as UsageRecord)).toBe(expected),
);

test.each([
  [12_345, '12.345km'],
  [1500, '1.5km'],
  [1_000_000, '1,000km'],
  [0, '-'],
  [undefined, '-'],
])('%s metres are %s', (metres, expected) => expect(kilometresText(metres)).toBe(expected));
