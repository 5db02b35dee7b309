import { dayjs } from './date';

/** The last day of a car's insurance: the same day of the next year. After 29 February it is 28 February. */
export const policyEnd = (startDate: string) => dayjs(startDate).add(1, 'year');
