import { settings } from '@/core/settings';

/** How a new car is paid for; the ids are the back end's. */
export const CONSULTING_PURCHASE_METHOD_TAB_LIST = [
  { id: 'PURCHASE', text: '할부 · 일시불' },
  { id: 'RENTAL', text: '렌트 · 리스' },
] as const;

export const REGEX = {
  /** For replacing: finds every character that is no digit. */
  NOT_DIGIT: /[^0-9]/gi,
  /** Without separators. */
  MOBILE_NUMBER: /^01[016789]\d{7,8}$/,
};

const problem = (name: string) => `${settings.PROBLEM_TYPE_HOST}/errors/${name}`;

/** What the `type` of a problem reply can be. */
export const errorType = {
  CONSTRAINT_VIOLATION: problem('CONSTRAINT_VIOLATION'),
  /** The card gateway has refused. */
  NICE_PAY_ERROR: problem('NICE_PAY_API_ERROR'),
  BAD_REQUEST: problem('BAD_REQUEST'),
  STATE_VIOLATION: problem('STATE_VIOLATION'),
  NOT_FOUND: problem('NOT_FOUND'),
};
