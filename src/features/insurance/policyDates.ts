import { type CalendarDate, toDayjs } from '@/core/calendarDate';
import { dayjs } from '@/core/date';

/** "24. 3. 05. (화)" */
export const formatPolicyDay = (day: string | CalendarDate) =>
  (typeof day === 'string' ? dayjs(day) : toDayjs(day)).format('YY. M. DD. (ddd)');

/** "24. 03. 05" */
export const formatRegisteredDay = (day: string | CalendarDate) =>
  (typeof day === 'string' ? dayjs(day) : toDayjs(day)).format('YY. MM. DD');

/** "20240305", as the server takes a policy's first day. */
export const joinDateOf = (day: CalendarDate) => toDayjs(day).format('YYYYMMDD');
