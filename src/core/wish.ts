import { atom } from 'jotai';
import { state } from './atoms';
import { navigator } from './navigation';
import { thisSession } from './session';

/** Milliseconds before a wait is shown: most answers come sooner. */
export const PATIENCE = 300;

const isWaiting = atom(false);
const signs = atom(0);
/** Called by a visible sign of a wait; returns the function that ends it. */
export const noteSign = () => {
  state.set(signs, (count) => count + 1);
  return () => state.set(signs, (count) => count - 1);
};
/** Whether a wish waits without a sign at the tapped place. */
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
 * Called by each sheet and dialog when it opens. One that the user has opened ends the wish; one that opens by itself
 * does not.
 */
export const noteWindow = () => {
  if (taps > tapsAtWish) windows += 1;
};

const place = () => `${navigator.current?.getCurrentRoute()?.key} ${windows}`;

let latest: object | undefined;
/** Ends the latest wish. */
let lapse = () => {};

/**
 * For a tap or link that opens something after an answer. `fulfil` asks, before it shows anything, whether that is
 * still wanted: only the last wish is, only in its session, and only while the user stays at the screen. The next wish
 * ends the promise of the one before, and with it the sign at the tapped place.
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
  // The tapped place shows its wait first.
  const timer = setTimeout(() => state.set(isWaiting, true), PATIENCE + 100);
  try {
    return await Promise.race([fulfil(() => latest === mine && isSameSession() && place() === from), lapsed]);
  } finally {
    clearTimeout(timer);
    if (latest === mine) state.set(isWaiting, false);
  }
}
