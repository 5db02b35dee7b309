import type { PointHistoryRecord } from '@/api/rest/point.types';
import { expiringEntry, expiringText, filterPoints, historyEntry, type Kind } from './pointEntries';

const now = new Date('2026-12-23T10:00');

/** `create_dt`: year, month from 1, day, hour and minute in Korea. */
const entry = (create_dt: number[], point_status: string, overrides: Partial<PointHistoryRecord> = {}) => ({
  create_dt,
  point_status,
  amount: 1500,
  reason: '이벤트',
  service_gbn: 'ETC',
  ...overrides,
});

test.each<[Kind, number, string]>([
  ['all', 3, 'S X U'],
  ['all', 1, 'S'],
  ['all', 12, 'S X U E'],
  ['add', 12, 'S'],
  ['use', 12, 'U E'],
])('the filter "%s" for the last %i months shows the entries %s', (kind, months, statuses) => {
  // S: collected, U: used, E: expired, SC: taken back, X: a state that the app does not know. The entries X and SC are
  // exactly one month and twelve months old, which is just too old for these periods.
  const history = [
    entry([2026, 11, 23, 10, 1], 'S'),
    entry([2026, 11, 23, 10, 0], 'X'),
    entry([2026, 9, 24, 10, 0], 'U'),
    entry([2026, 9, 22, 10, 0], 'E'),
    entry([2025, 12, 23, 10, 0], 'SC'),
  ];
  const entries = filterPoints(history, kind, months, now);
  expect(entries.map(({ point_status }) => point_status).join(' ')).toBe(statuses);
});

test.each([
  [entry([2026, 12, 3, 9, 30], 'S'), '이벤트 26. 12. 03 plus 1500'],
  [entry([2026, 12, 3, 9, 30], 'E', { amount: -500 }), '이벤트 26. 12. 03 minus 500'],
  [entry([2026, 12, 3, 9, 30], 'U', { service_gbn: 'DA' }), '대리 이용 결제 26. 12. 03 minus 1500'],
  [entry([2026, 12, 3, 9, 30], 'UC', { service_gbn: 'DA' }), '결제 취소 26. 12. 03 plus 1500'],
  [entry([2026, 12, 3, 9, 30], 'S', { service_gbn: 'DA' }), '이벤트 26. 12. 03 plus 1500'],
  [entry([2026, 12, 3, 9, 30], 'MS'), '이벤트 26. 12. 03 plus 1500'],
  [entry([2026, 12, 3, 9, 30], 'X'), '이벤트 26. 12. 03 minus 1500'],
])('the entry %j shows: %s', (record, text) => {
  const { title, desc, state, point } = historyEntry(record);
  expect([title, desc, state, point].join(' ')).toBe(text);
});

// Points expire at a time in UTC, nine hours behind Korea. The days that are left are full ones, of 24 hours.
test.each([
  [[2026, 12, 23, 15, 0], '26.12.24 당일'],
  [[2026, 12, 26, 1, 0], '26.12.26 3일 전'],
  [[2026, 12, 26, 0, 59], '26.12.26 2일 전'],
])('points that expire at %j show: %s', (expire_dt, text) => {
  const { title, desc } = expiringEntry({ expire_dt, balance: 300 }, now);
  expect(`${title} ${desc}`).toBe(text);
});

test('expiring points have a minus sign, 0 has none, and unknown points show no number', () => {
  expect([2300, 0, undefined].map(expiringText)).toEqual(['-2,300P', '0P', '']);
});
