import { dayjs } from '@/core/date';
import { addCommas, formatMillions } from '@/core/format';

export type MonthlyAmount = { date: string; amount: number };

const MONTH = 'YYYY-MM';
const FLOOR = 4;
const ROOM = 116;
const MOST_BARS = 6;

/** A bar's height in design points, from 4 to 120. */
export const getBarChartHeight = ({
  maxData,
  minData,
  currentData,
}: Record<'maxData' | 'minData' | 'currentData', number>) =>
  FLOOR + ((currentData - minData) * ROOM) / Math.max(maxData - minData, 1);

/** 15000 reads "2만", 9999 "9,999". */
export const shortWon = (won: number) => (won >= 10_000 ? `${formatMillions(won)}만` : addCommas(won));

/** The last two to six months up to this one, also those without costs. */
export function monthlyBars(list: MonthlyAmount[], now: Date): MonthlyAmount[] {
  const current = dayjs(now).startOf('month');
  const first = dayjs(list[0]?.date ?? now).startOf('month');
  const listed = current.diff(first, 'month') + 1;
  const isOnlyCurrent = list.length === 1 && list[0]?.date === current.format(MONTH);
  const count = Math.min(isOnlyCurrent ? 2 : Math.max(listed, 1), MOST_BARS);
  return Array.from({ length: count }, (_, index) => {
    const date = current.subtract(count - 1 - index, 'month').format(MONTH);
    return { date, amount: list.find((month) => month.date === date)?.amount ?? 0 };
  });
}

/** The sentence above the bars. `average` is the part of it that is highlighted. */
export function monthlySummary(list: MonthlyAmount[], averageAmount: number, now: Date) {
  const isCurrentData = list.some(({ date }) => date === dayjs(now).format(MONTH));
  const isBeforeData = list.length > (isCurrentData ? 1 : 0);
  if (isCurrentData && isBeforeData && averageAmount > 0) {
    // The sentence names no unit for amounts below 10,000 won.
    const average = averageAmount >= 10_000 ? `${formatMillions(averageAmount)}만원` : addCommas(averageAmount);
    return { text: `한달 평균 ${average} 정도 써요`, average };
  }
  if (isCurrentData) return { text: '전 달 지출 기록하고 평균 유지비 확인해 보세요', average: '' };
  return { text: '이번 달 지출을 기록해 보세요', average: '' };
}
