import { useState } from 'react';
import { useToday } from '@/core/clock';
import { dayjs } from '@/core/date';

export type PeriodOption = {
  /** The text on the filter's chip. It also identifies the option. */
  title: string;
  /** The text of the sheet's row. */
  content: string;
  /** Both dates are YYYY-MM-DD, or both empty for the whole log. */
  startDate: string;
  endDate: string;
};

const DEFAULT_PERIOD: PeriodOption = { title: '전체 기간', content: '전체', startDate: '', endDate: '' };

/** The periods that end today. They begin on the same day of an earlier month, or on its last day if it is shorter. */
export const periodOptions = (today: Date): PeriodOption[] => [
  DEFAULT_PERIOD,
  ...[1, 3, 6, 12].map((months) => ({
    title: `${months}개월`,
    content: `${months}개월`,
    startDate: dayjs(today).subtract(months, 'month').format('YYYY-MM-DD'),
    endDate: dayjs(today).format('YYYY-MM-DD'),
  })),
];

/** The selected period, at first the whole log. Its dates move on when the day changes. */
export function usePeriod() {
  const [title, setTitle] = useState(DEFAULT_PERIOD.title);
  const options = periodOptions(useToday());
  const period = options.find((option) => option.title === title) ?? DEFAULT_PERIOD;
  return {
    period,
    setPeriod: (option: PeriodOption) => setTitle(option.title),
    /** For a new record, which must show: goes back to the whole log if the period leaves out its day. */
    includeDay: (day: string) => {
      if (period.endDate && (day < period.startDate || day > period.endDate)) setTitle(DEFAULT_PERIOD.title);
    },
  };
}
