/**
 * Catches the second tap of a double tap, after something has opened or closed above the whole screen: it would fall on
 * what has just appeared in the same place.
 */
export type CatchSecondTap = () => void;

/** The most milliseconds between the two taps of a double tap. */
const DOUBLE_TAP = 250;
/** The most points between them. */
const REACH = 32;

/** The user's last tap: its place, and until when a second one belongs to it. */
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
