import type { GestureResponderEvent } from 'react-native';
import { lastTap } from './lastTap';

/** Milliseconds without presses after a change that nobody has asked for: people need about as long to notice it. */
const REST_TIME = 500;
/** The most milliseconds between a tap and its repetition by somebody who saw nothing happen. */
const SECOND_TAP_TIME = 700;

let restEnd = Number.NEGATIVE_INFINITY;
/** Where a tap has brought up something else, and until when a press there still means what stood there before. */
let changedPlace = { ...lastTap.surroundings(), end: Number.NEGATIVE_INFINITY };

/**
 * For half a second no press in the whole app counts. To be called when buttons change by themselves, without a tap, so
 * that somebody who is about to press the old one does not press the new one.
 */
export const restPresses = () => {
  restEnd = performance.now() + REST_TIME;
};

/** The place of the last tap shows something else now: a repeated tap there is not meant for it. */
export const keepSecondTapFromNewContent = () => {
  changedPlace = { ...lastTap.surroundings(), end: lastTap.time + SECOND_TAP_TIME };
};

/** Milliseconds until a press on this point, or anywhere if there is none, counts again. */
export function millisecondsToRest(x?: number, y?: number) {
  const { left, top, width, height, end } = changedPlace;
  const isThere =
    x !== undefined &&
    y !== undefined &&
    Math.abs(x - left - width / 2) <= width / 2 &&
    Math.abs(y - top - height / 2) <= height / 2;
  return Math.max(0, Math.max(restEnd, isThere ? end : restEnd) - performance.now());
}

/** Whether the press was meant for something that stood there before. */
export const isLatePress = (event?: GestureResponderEvent) =>
  millisecondsToRest(event?.nativeEvent?.pageX, event?.nativeEvent?.pageY) > 0;
