import { useLayoutEffect, useRef } from 'react';
import { lastTap, type Touch, touchTimeOf } from './lastTap';

/** The most milliseconds between the taps of somebody who taps on while nothing happens. */
const TAPPING_TIME = 1100;
/** Milliseconds in which a tapping finger sees what has come into its place. */
const READING_TIME = 1000;
/** The same from the first tap that did nothing on what has come: the next one is meant if it comes later. */
const SECOND_READING_TIME = 700;
/** Milliseconds in which any finger notices a change that nobody has asked for. */
const REST_TIME = 500;

let lastChange = Number.NEGATIVE_INFINITY;

/**
 * To be called when buttons change by themselves, without a tap: a new price, another status. Somebody who is about to
 * press the old button would otherwise press the new one. Concerns only what cannot be taken back.
 */
export const restPresses = () => {
  lastChange = performance.now();
};
export const arePressesResting = () => performance.now() - lastChange < REST_TIME;

/**
 * For what cannot be taken back. Returns whether a touch of the pressable comes from a finger that has not seen it: one
 * that was tapping there, on something else or in vain, before this stood there, said this and could be pressed.
 */
export function useUnreadCheck(pressable: object, name: string | undefined, canBePressed: boolean) {
  const readableSince = useRef(0);
  /** When the first of the last touches came that did nothing. */
  const unreadSince = useRef<number>(undefined);
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs when the name or state changes
  useLayoutEffect(() => {
    readableSince.current = performance.now();
    unreadSince.current = undefined;
  }, [name, canBePressed]);
  return (touch?: Touch) => {
    if (arePressesResting()) return true;
    const previous = touch && lastTap.previousInPlace(touch);
    const isUnread = () => {
      if (!previous || previous.age >= TAPPING_TIME) return false;
      if (previous.pressable && previous.pressable !== pressable) return true;
      if (unreadSince.current !== undefined) return touchTimeOf(touch) - unreadSince.current < SECOND_READING_TIME;
      return performance.now() - Math.max(readableSince.current, lastChange) < READING_TIME;
    };
    const result = isUnread();
    unreadSince.current = result && touch ? (unreadSince.current ?? touchTimeOf(touch)) : undefined;
    return result;
  };
}
