import { useLayoutEffect, useRef } from 'react';
import { lastTap, type Touch } from './lastTap';

/** Milliseconds in which a tapping finger sees what has come into its place. */
const READING_TIME = 1100;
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
    readableSince.current = performance.now();
  }, [name, canBePressed]);
  return (touch?: Touch) => {
    if (arePressesResting()) return true;
    const previous = touch && lastTap.previousInPlace(touch);
    if (!previous) return false;
    // Until then something else lay there, perhaps a sheet above this one.
    if (previous.pressable && previous.pressable !== pressable)
      readableSince.current = Math.max(readableSince.current, previous.heardAt);
    const newSince = Math.max(readableSince.current, lastChange);
    // A busy app hears of a touch late.
    const touchedAt = Math.min(performance.now(), previous.heardAt + previous.age);
    return previous.tappingSince <= newSince && touchedAt - newSince < READING_TIME;
  };
}
