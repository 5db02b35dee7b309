import { useSyncExternalStore } from 'react';
import { lifecycle } from '@/platform/lifecycle';

/** The present moment, for code outside components. */
export const now = () => new Date();

const MINUTE = 60_000;
const listeners = new Set<() => void>();
let timer: ReturnType<typeof setTimeout>;
let stopWatching = () => {};

/** Runs each minute, and when the app comes back: timers stand still while the phone sleeps. */
function tick() {
  clearTimeout(timer);
  timer = setTimeout(tick, MINUTE - (now().getTime() % MINUTE));
  for (const listener of [...listeners]) listener();
}

function follow(listener: () => void) {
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

/** Returns the same object until the next day or minute begins: React draws again only when the object changes. */
function momentFrom(beginningOf: (time: Date) => Date) {
  let moment = beginningOf(now());
  return () => {
    const current = beginningOf(now());
    if (current.getTime() !== moment.getTime()) moment = current;
    return moment;
  };
}

const day = momentFrom((time) => new Date(time.getFullYear(), time.getMonth(), time.getDate()));
const minute = momentFrom((time) => new Date(Math.floor(time.getTime() / MINUTE) * MINUTE));

/** The beginning of today, for components and hooks. They are drawn again when the day changes. */
export const useToday = () => useSyncExternalStore(follow, day, day);

/** The beginning of this minute, for texts that tell how long ago or how soon something is. */
export const useThisMinute = () => useSyncExternalStore(follow, minute, minute);
