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
