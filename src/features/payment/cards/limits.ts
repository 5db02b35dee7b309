/** Cards that an account may hold. */
export const MAX_REGISTRABLE_CARD = 5;
/** The balance from which points can be used at all. */
export const REQUIRED_MIN_POINT = 1000;
