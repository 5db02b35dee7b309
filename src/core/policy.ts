import { dayjs } from './date';

/** The last day of a car's insurance: the same day of the next year. After 29 February it is 28 February. */
export const policyEnd = (startDate: string) => dayjs(startDate).add(1, 'year');

/** Whether the policy's last day is over. */
export const hasPolicyEnded = (startDate: string, today: Date) => policyEnd(startDate).isBefore(today, 'day');

/** The day of the next renewal. If a policy has not been renewed for years, the latest one that has passed. */
export const renewalDay = (startDate: string, today: Date) =>
  dayjs(startDate).add(1 + Math.max(0, dayjs(today).diff(policyEnd(startDate), 'year')), 'year');
