import { atom } from 'jotai';
import { state } from './atoms';
import { navigator } from './navigation';
import { thisSession } from './session';

/** Milliseconds before a wait is shown: most answers come sooner. */
export const PATIENCE = 300;

const isWaiting = atom(false);
const signs = atom(0);
/** Called by each component that shows a wait; returns the function to call when the component goes. */
export const noteSign = () => {
  state.set(signs, (count) => count + 1);
  return () => state.set(signs, (count) => count - 1);
};
/** Whether a wish waits and nothing on the screen shows it. */
export const IS_WISH_UNSEEN = atom((get) => get(isWaiting) && get(signs) === 0);

let taps = 0;
export const noteTap = () => {
  taps += 1;
};
/** How often the user has tapped since the app started. */
export const countTaps = () => taps;
let tapsAtWish = 0;

let windows = 0;
/**
 * Called by each sheet and dialog when it opens. If the user has opened it, the waiting wish ends; if it has opened by
 * itself, the wish goes on.
 */
export const noteWindow = () => {
  if (taps > tapsAtWish) windows += 1;
};

const place = () => `${navigator.current?.getCurrentRoute()?.key} ${windows}`;

let latest: object | undefined;
/** Ends the wait of the latest wish. */
let lapse = () => {};

/**
 * For a tap or link that opens something only after an answer: that is a wish. Before `fulfil` shows anything, it must
 * ask `isWanted`, which is true only for the latest wish, in the same session, while the user stays at the screen. The
 * next wish ends the promise of this one, so that the place tapped for this one stops showing its wait.
 */
export async function wish<Result>(fulfil: (isWanted: () => boolean) => Promise<Result>) {
  const mine = {};
  latest = mine;
  tapsAtWish = taps;
  lapse();
  const lapsed = new Promise<undefined>((end) => {
    lapse = () => end(undefined);
  });
  const isSameSession = thisSession();
  const from = place();
  // The tapped place gets the first chance to show the wait, after `PATIENCE`.
  const timer = setTimeout(() => state.set(isWaiting, true), PATIENCE + 100);
  try {
    return await Promise.race([fulfil(() => latest === mine && isSameSession() && place() === from), lapsed]);
  } finally {
    clearTimeout(timer);
    if (latest === mine) state.set(isWaiting, false);
  }
}
