import type { PointExpiryRecord, PointHistoryRecord } from '@/api/rest/point.types';
import { arrayToDate, dayjs } from '@/core/date';
import { addCommas } from '@/core/format';

export type PointEntry = { title: string; desc: string; point: number; state: 'plus' | 'minus' };

export const KINDS = [
  { id: 'all', title: '전체' },
  { id: 'add', title: '적립' },
  { id: 'use', title: '사용' },
] as const;
export const PERIODS = [
  { id: 'one-month', title: '1개월', months: 1 },
  { id: 'three-month', title: '3개월', months: 3 },
  { id: 'six-month', title: '6개월', months: 6 },
  { id: 'twelve-month', title: '12개월', months: 12 },
] as const;
export type Kind = (typeof KINDS)[number]['id'];

/** The server's `point_status` codes: points that the user receives, and points that the user spends or loses. */
const STATUSES: Record<Exclude<Kind, 'all'>, readonly string[]> = { add: ['S', 'UC', 'MS'], use: ['U', 'E', 'SC'] };

/** The entries of a kind that are less than so many months old. */
export const filterPoints = (history: PointHistoryRecord[], kind: Kind, months: number, now: Date) =>
  history.filter(
    ({ create_dt, point_status }) =>
      dayjs(now).diff(arrayToDate(create_dt), 'month') < months &&
      (kind === 'all' || STATUSES[kind].includes(point_status)),
  );

/** Titles of the chauffeur service's entries (`service_gbn` "DA"), by status. Other statuses show the `reason`. */
const RIDE_TITLES: Record<string, string | undefined> = { U: '대리 이용 결제', UC: '결제 취소' };

export const historyEntry = (entry: PointHistoryRecord): PointEntry => ({
  title: (entry.service_gbn === 'DA' && RIDE_TITLES[entry.point_status]) || entry.reason,
  desc: dayjs(arrayToDate(entry.create_dt)).format('YY. MM. DD'),
  point: Math.abs(entry.amount),
  state: STATUSES.add.includes(entry.point_status) ? 'plus' : 'minus',
});

export function expiringEntry({ expire_dt, balance }: PointExpiryRecord, now: Date): PointEntry {
  // This time comes in UTC, unlike those of the history.
  const expiry = dayjs(arrayToDate(expire_dt)).add(9, 'hour');
  const days = expiry.diff(now, 'day');
  return { title: expiry.format('YY.MM.DD'), desc: days > 0 ? `${days}일 전` : '당일', point: balance, state: 'minus' };
}

export const sumOfBalances = (expiring?: PointExpiryRecord[]) =>
  expiring?.reduce((sum, { balance }) => sum + balance, 0);

/** Points that expire: "-2,300P" or "0P"; an empty text until they have loaded. */
export const expiringText = (points?: number) =>
  points === undefined ? '' : `${points > 0 ? '-' : ''}${addCommas(points)}P`;
