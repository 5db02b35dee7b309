import { settings } from '@/core/settings';

/** The ways to pay for a new car, with the back end's ids. */
export const CONSULTING_PURCHASE_METHOD_TAB_LIST = [
  { id: 'PURCHASE', text: '할부 · 일시불' },
  { id: 'RENTAL', text: '렌트 · 리스' },
] as const;

export const REGEX = {
  /** Finds every character that is no digit, for replacing. */
  NOT_DIGIT: /[^0-9]/gi,
  /** Without hyphens. */
  MOBILE_NUMBER: /^01[016789]\d{7,8}$/,
};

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
