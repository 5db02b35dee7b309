import { receiptRows } from './receipt';

test.each([
  [12_345, '2026-12-23T13:10:00', '2026-12-23T13:57:59', '12.345km', '47분'],
  [8000, '2026-12-23T23:50:00', '2026-12-24T00:10:00', '8km', '20분'],
  [undefined, undefined, undefined, 'km', '-'],
])(
  'the receipt for a drive of %s m from %s to %s shows %s and %s',
  (distance, createdAt, completedAt, distanceText, durationText) =>
    expect(receiptRows({ distance, createdAt, completedAt }).map(({ value }) => value)).toEqual([
      distanceText,
      durationText,
    ]),
);
