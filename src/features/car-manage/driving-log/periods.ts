import { useState } from 'react';
import { useToday } from '@/core/clock';
import { dayjs } from '@/core/date';

export type PeriodOption = {
  /** On the filter's chip; also tells the options apart. */
  title: string;
  /** On the row in the sheet. */
  content: string;
  /** YYYY-MM-DD, or empty like `endDate` for the whole period. */
  startDate: string;
  endDate: string;
};

export const DEFAULT_PERIOD: PeriodOption = { title: '전체 기간', content: '전체', startDate: '', endDate: '' };

/** Up to that day, from the same day of an earlier month, or from that month's last day when it is shorter. */
export const periodOptions = (today: Date): PeriodOption[] => [
  DEFAULT_PERIOD,
  ...[1, 3, 6, 12].map((months) => ({
    title: `${months}개월`,
    content: `${months}개월`,
    startDate: dayjs(today).subtract(months, 'month').format('YYYY-MM-DD'),
    endDate: dayjs(today).format('YYYY-MM-DD'),
  })),
];

/** The chosen period, the whole one at first. It goes on to the next day with the user. */
export function usePeriod() {
  const [title, setTitle] = useState(DEFAULT_PERIOD.title);
  const options = periodOptions(useToday());
  return {
    period: options.find((option) => option.title === title) ?? DEFAULT_PERIOD,
    setPeriod: (option: PeriodOption) => setTitle(option.title),
  };
}
