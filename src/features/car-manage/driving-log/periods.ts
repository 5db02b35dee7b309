import { now } from '@/core/clock';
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

export const formattedToday = (format = 'YYYY-MM-DD') => dayjs(now()).format(format);

/** The same day of an earlier month, or that month's last day when it is shorter. */
const subtractMonthFromToday = (months: number) => dayjs(now()).subtract(months, 'month').format('YYYY-MM-DD');

export const DEFAULT_PERIOD: PeriodOption = { title: '전체 기간', content: '전체', startDate: '', endDate: '' };

/** Up to today, whenever they are asked for. */
export const periodOptions = (): PeriodOption[] => [
  DEFAULT_PERIOD,
  ...[1, 3, 6, 12].map((months) => ({
    title: `${months}개월`,
    content: `${months}개월`,
    startDate: subtractMonthFromToday(months),
    endDate: formattedToday(),
  })),
];
