import { atom } from 'jotai';
import { state } from './atoms';
import { navigator } from './navigation';
import { createSessionCheck } from './session';

/** Milliseconds before a wait is shown: most answers come sooner. */
export const SHOW_INDICATOR_AFTER = 300;

const isWaiting = atom(false);
const signs = atom(0);
/** Called by each component that shows a wait; returns the function to call when the component goes. */
export const registerLoadingIndicator = () => {
  state.set(signs, (count) => count + 1);
  return () => state.set(signs, (count) => count - 1);
};
/** Whether something is about to open and nothing on the screen shows the wait. */
export const NEEDS_LOADING_INDICATOR = atom((get) => get(isWaiting) && get(signs) === 0);

let taps = 0;
export const recordTap = () => {
  taps += 1;
};
/** How often the user has tapped since the app started. */
export const getTapCount = () => taps;
let tapsAtStart = 0;

let windows = 0;
/**
 * Called by each sheet and dialog when it opens. If the user has opened it, the waiting opening is cancelled; if it has
 * opened by itself, the wait goes on.
 */
export const recordOverlayOpening = () => {
  if (taps > tapsAtStart) windows += 1;
};

const place = () => `${navigator.current?.getCurrentRoute()?.key} ${windows}`;

let latest: object | undefined;
/** Ends the wait of the latest call. */
let cancelLatest = () => {};

/**
 * For a tap or link that opens something only after an answer from the server. Before `open` shows anything, it must
 * ask `isWanted`, which is true only for the latest tap, in the same session, while the user stays at the screen. The
 * next call resolves the promise of this one, so that its button stops showing the wait.
 */
export async function openWhenReady<Result>(open: (isWanted: () => boolean) => Promise<Result>) {
  const mine = {};
  latest = mine;
  tapsAtStart = taps;
  cancelLatest();
  const cancelled = new Promise<undefined>((end) => {
    cancelLatest = () => end(undefined);
  });
  const isSameSession = createSessionCheck();
  const from = place();
  // The tapped place gets the first chance to show the wait, after `SHOW_INDICATOR_AFTER`.
  const timer = setTimeout(() => state.set(isWaiting, true), SHOW_INDICATOR_AFTER + 100);
  try {
    return await Promise.race([open(() => latest === mine && isSameSession() && place() === from), cancelled]);
  } finally {
    clearTimeout(timer);
    if (latest === mine) state.set(isWaiting, false);
  }
}
