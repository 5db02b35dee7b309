import type { GestureResponderEvent } from 'react-native';
import { lastTap, touchTimeOf } from './lastTap';

/** Milliseconds without presses after a change that nobody has asked for: people need about as long to notice it. */
const REST_TIME = 500;
/** The most milliseconds between a tap and its repetition by somebody who saw nothing happen. */
const SECOND_TAP_TIME = 700;

let restEnd = Number.NEGATIVE_INFINITY;
/** Where a tap has brought up something else, and until when a touch there still means what stood there before. */
let changedPlace = { ...lastTap.surroundings(), end: Number.NEGATIVE_INFINITY };

/**
 * For half a second no press in the whole app counts. To be called when buttons change by themselves, without a tap, so
 * that somebody who is about to press the old one does not press the new one.
 */
export const restPresses = () => {
  restEnd = performance.now() + REST_TIME;
};

export const arePressesResting = () => performance.now() < restEnd;

/** The place of the last tap shows something else now: a repeated tap there is not meant for it. */
export const keepSecondTapFromNewContent = () => {
  changedPlace = { ...lastTap.surroundings(), end: lastTap.touchTime + SECOND_TAP_TIME };
};

/** Whether the press was meant for something that stood there before. */
export function isLatePress(event?: GestureResponderEvent) {
  if (arePressesResting()) return true;
  const touch = event?.nativeEvent;
  if (!touch || touchTimeOf(touch) >= changedPlace.end) return false;
  const { left, top, width, height } = changedPlace;
  const [x, y] = [touch.pageX - left, touch.pageY - top];
  const isRepeated = x >= 0 && x <= width && y >= 0 && y <= height;
  // Who has pressed something else meanwhile has seen what is new: "다음", "+5만", "다음".
  if (!isRepeated) changedPlace.end = Number.NEGATIVE_INFINITY;
  return isRepeated;
}
