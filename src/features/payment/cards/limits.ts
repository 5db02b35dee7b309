/** The number of cards that an account may have. */
export const MAX_REGISTRABLE_CARD = 5;
/** Points can only be used from this balance on. */
export const REQUIRED_MIN_POINT = 1000;
