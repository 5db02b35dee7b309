import type { CalendarDate } from '@/core/calendarDate';
import { dayjs } from '@/core/date';

const dayOf = ({ year, month, day }: CalendarDate) => dayjs(new Date(year, month, day));

/** "24. 3. 05. (화)" */
export const policyDay = (day: string | CalendarDate) =>
  (typeof day === 'string' ? dayjs(day) : dayOf(day)).format('YY. M. DD. (ddd)');

/** "24. 03. 05" */
export const registeredDay = (day: string | CalendarDate) =>
  (typeof day === 'string' ? dayjs(day) : dayOf(day)).format('YY. MM. DD');

export const joinDateOf = (day: CalendarDate) => dayOf(day).format('YYYYMMDD');
