import { dayjs } from './date';

/** The last day of a car's insurance: the same day of the next year, 28 February after 29 February. */
export const policyEnd = (joined: string) => dayjs(joined).add(1, 'year');
