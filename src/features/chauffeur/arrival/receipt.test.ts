import { receiptRows } from './receipt';

test.each([
  [12_345, '2026-12-23T13:10:00', '2026-12-23T13:57:59', '12.345km', '47분'],
  [8000, '2026-12-23T23:50:00', '2026-12-24T00:10:00', '8km', '20분'],
  // The unit stands there also without a distance.
  [undefined, undefined, undefined, 'km', '-'],
])('the receipt for %s m from %s to %s says %s, %s', (distance, createdAt, completedAt, length, time) =>
  expect(receiptRows({ distance, createdAt, completedAt }).map(({ value }) => value)).toEqual([length, time]),
);
