import { dayjs } from '@/core/date';
import { addCommas, formatMillions } from '@/core/format';

export type MonthlyAmount = { date: string; amount: number };

const MONTH_FORMAT = 'YYYY-MM';
const MIN_HEIGHT = 4;
const HEIGHT_RANGE = 116;
const MAX_BARS = 6;

/** A bar's height in design points, from 4 to 120. */
export const getBarChartHeight = ({
  maxData,
  minData,
  currentData,
}: Record<'maxData' | 'minData' | 'currentData', number>) =>
  MIN_HEIGHT + ((currentData - minData) * HEIGHT_RANGE) / Math.max(maxData - minData, 1);

/** 15000 reads "2만", 9999 "9,999". */
export const shortWon = (won: number) => (won >= 10_000 ? `${formatMillions(won)}만` : addCommas(won));

/**
 * The months up to this one, also those without costs: at least two and at most six, or only this one if `list` is empty.
 * `list` begins with the earliest month.
 */
export function monthlyBars(list: MonthlyAmount[], now: Date): MonthlyAmount[] {
  const currentMonth = dayjs(now).startOf('month');
  const firstMonth = dayjs(list[0]?.date ?? now).startOf('month');
  // This month counts even if all costs are dated ahead.
  const monthCount = Math.max(currentMonth.diff(firstMonth, 'month') + 1, 1);
  const isOnlyCurrent = list.length === 1 && list[0]?.date === currentMonth.format(MONTH_FORMAT);
  const barCount = Math.min(isOnlyCurrent ? 2 : monthCount, MAX_BARS);
  return Array.from({ length: barCount }, (_, index) => {
    const date = currentMonth.subtract(barCount - 1 - index, 'month').format(MONTH_FORMAT);
    return { date, amount: list.find((month) => month.date === date)?.amount ?? 0 };
  });
}

/** The sentence above the bars. `average` is the part of it that is highlighted. */
export function monthlySummary(list: MonthlyAmount[], averageAmount: number, now: Date) {
  const hasCurrentMonth = list.some(({ date }) => date === dayjs(now).format(MONTH_FORMAT));
  const hasEarlierMonths = list.length > (hasCurrentMonth ? 1 : 0);
  if (hasCurrentMonth && hasEarlierMonths && averageAmount > 0) {
    // The sentence names no unit for amounts below 10,000 won.
    const average =
      averageAmount >= 10_000 ? `${formatMillions(averageAmount)}만원` : addCommas(Math.round(averageAmount));
    return { text: `한달 평균 ${average} 정도 써요`, average };
  }
  if (hasCurrentMonth) return { text: '전 달 지출 기록하고 평균 유지비 확인해 보세요', average: '' };
  return { text: '이번 달 지출을 기록해 보세요', average: '' };
}
