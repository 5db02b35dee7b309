import { settings } from '@/core/settings';

const problem = (name: string) => `${settings.PROBLEM_TYPE_HOST}/errors/${name}`;

/** The values of `type` in a problem reply. */
export const errorType = {
  CONSTRAINT_VIOLATION: problem('CONSTRAINT_VIOLATION'),
  /** The card company has refused the payment. */
  NICE_PAY_ERROR: problem('NICE_PAY_API_ERROR'),
  BAD_REQUEST: problem('BAD_REQUEST'),
  STATE_VIOLATION: problem('STATE_VIOLATION'),
  NOT_FOUND: problem('NOT_FOUND'),
};
