import { canRetry, deletionDate, remainText, timeLeft } from './dates';

const now = new Date('2024-03-06T00:00:00Z');
beforeEach(() => jest.useFakeTimers({ now }));
afterEach(() => jest.useRealTimers());

test.each([
  ['ten seconds before the end', [2024, 3, 5, 0, 0, 10], '00 : 00 : 10'],
  ['after the end', [2024, 3, 4, 23, 0, 0], '00 : 00 : 00'],
  ['on a phone whose clock is behind', [2024, 3, 6, 0, 0, 5], '23 : 59 : 59'],
  ['without seconds', [2024, 3, 5, 12, 30], '12 : 30 : 00'],
  ['without a date', [], '00 : 00 : 00'],
])('quotes can come for 24 hours after a request; the time left %s', (_, requestDate, text) =>
  expect(remainText(timeLeft(requestDate))).toBe(text),
);

test('a request is deleted after 180 days; a cancelled one can be sent again for 14 days', () => {
  // Counted from the date as the server sends it, in UTC, though Korea has 6 March by then.
  expect(deletionDate([2024, 3, 5, 23, 59])).toBe('24. 09. 01');
  expect(canRetry([2024, 2, 21, 0, 0, 0], now)).toBe(true);
  expect(canRetry([2024, 2, 20, 23, 59, 59], now)).toBe(false);
  expect(canRetry([], now)).toBe(false);
});
