/**
 * For whatever opens or closes above the whole screen: the second tap of two quick ones would fall on what has just
 * appeared in the same place. It is caught, until the time of a double tap has passed.
 */
export type CatchSecondTap = () => void;

/** Milliseconds between the two taps of a double tap, at the most. */
export const DOUBLE_TAP = 300;
