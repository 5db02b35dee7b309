/**
 * For whatever opens or closes above the whole screen: the second tap of two quick ones would fall on what has just
 * appeared in the same place. It is caught there, until the time of a double tap has passed.
 */
export type CatchSecondTap = () => void;

/** Milliseconds between the two taps of a double tap, at the most. */
const DOUBLE_TAP = 250;
/** Points by which the second one misses the first, at the most. */
const REACH = 32;

/** The last tap of the finger: how long its second one may still come, and where. */
export const lastTap = {
  at: Number.NEGATIVE_INFINITY,
  x: 0,
  y: 0,
  note(x: number, y: number) {
    Object.assign(lastTap, { at: performance.now(), x, y });
  },
  millisecondsLeft: () => lastTap.at + DOUBLE_TAP - performance.now(),
  surroundings: () => ({ left: lastTap.x - REACH, top: lastTap.y - REACH, width: REACH * 2, height: REACH * 2 }),
};
