import { useSyncExternalStore } from 'react';
import { lifecycle } from '@/platform/lifecycle';

/** The present moment, for code outside components. */
export const now = () => new Date();

const MINUTE = 60_000;
const listeners = new Set<() => void>();
let timer: ReturnType<typeof setTimeout>;
let stopWatching = () => {};

/** Runs each minute, and when the user returns to the app: timers stop while the phone sleeps. */
function tick() {
  clearTimeout(timer);
  timer = setTimeout(tick, MINUTE - (now().getTime() % MINUTE));
  for (const listener of [...listeners]) listener();
}

function subscribe(listener: () => void) {
  listeners.add(listener);
  if (listeners.size === 1) {
    stopWatching = lifecycle.on(tick);
    tick();
  }
  return () => {
    listeners.delete(listener);
    if (listeners.size > 0) return;
    clearTimeout(timer);
    stopWatching();
  };
}

/**
 * Returns a function for the beginning of the present day or minute. The function returns the same object until the
 * next day or minute begins, because React renders again whenever the object changes.
 */
function createSnapshot(beginningOf: (time: Date) => Date) {
  let lastResult = beginningOf(now());
  return () => {
    const result = beginningOf(now());
    if (result.getTime() !== lastResult.getTime()) lastResult = result;
    return lastResult;
  };
}

const startOfDay = createSnapshot((time) => new Date(time.getFullYear(), time.getMonth(), time.getDate()));
const startOfMinute = createSnapshot((time) => new Date(Math.floor(time.getTime() / MINUTE) * MINUTE));

/** The beginning of today, for components and hooks. They render again when the day changes. */
export const useToday = () => useSyncExternalStore(subscribe, startOfDay, startOfDay);

/** The beginning of this minute, for texts that tell how long ago or how soon something is. */
export const useThisMinute = () => useSyncExternalStore(subscribe, startOfMinute, startOfMinute);
