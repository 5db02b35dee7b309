import { useLayoutEffect, useRef } from 'react';
import { lastTap, type Touch } from './lastTap';

/** Milliseconds in which a finger that has been tapping in the same place sees what has come there. */
const READING_TIME = 1000;
/** The same for a finger whose last tap has reached the new pressable already, in vain. */
const SECOND_READING_TIME = 800;
/** The most milliseconds between the taps of somebody who taps on while nothing happens. */
const TAPPING_TIME = 1200;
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
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs when the name or state changes
  useLayoutEffect(() => {
    if (!canBePressed) return undefined;
    readableSince.current = Number.POSITIVE_INFINITY;
    // The timer waits as the user does while the app is still busy with a new screen.
    const timer = setTimeout(() => {
      readableSince.current = performance.now();
    });
    return () => clearTimeout(timer);
  }, [name, canBePressed]);
  return (touch?: Touch) => {
    if (arePressesResting()) return true;
    const previous = touch && lastTap.previousInPlace(touch);
    if (!previous || previous.age >= TAPPING_TIME) return false;
    // A busy app hears of a touch late.
    const now = Math.min(performance.now(), previous.heardAt + previous.age);
    const hasMetThis = previous.pressable === pressable;
    // Something else lay there until then, perhaps a sheet above this one.
    if (previous.pressable && !hasMetThis) readableSince.current = Math.max(readableSince.current, now - previous.age);
    const readingTime = hasMetThis ? SECOND_READING_TIME : READING_TIME;
    return now - Math.max(readableSince.current, lastChange) < readingTime;
  };
}
