import { atom } from 'jotai';
import { state } from './atoms';
import { navigator } from './navigation';
import { thisSession } from './session';

/** Milliseconds without a word: most answers are there sooner. */
export const PATIENCE = 300;

const isWaiting = atom(false);
const signs = atom(0);
/** A pressable in sight shows that it waits. Returns what ends that. */
export const noteSign = () => {
  state.set(signs, (count) => count + 1);
  return () => state.set(signs, (count) => count - 1);
};
/** Something waits for an answer before it can open, and nothing that was tapped shows it. */
export const IS_WISH_UNSEEN = atom((get) => get(isWaiting) && get(signs) === 0);

/** Since the latest wish began. */
let hasTapped = false;
export const noteTap = () => {
  hasTapped = true;
};

let windows = 0;
/**
 * Each sheet and dialog tells when it opens. One that the user has opened by a further tap has led them elsewhere; one
 * that comes by itself has not.
 */
export const noteWindow = () => {
  if (hasTapped) windows += 1;
};

const place = () => `${navigator.current?.getCurrentRoute()?.key} ${windows}`;

let latest: object | undefined;
/** Ends the latest one's waiting. */
let lapse = () => {};

/**
 * For taps and links that open something once an answer has come. Before it shows anything, `fulfil` asks whether that
 * is still wanted: only the last wish is, only in its session, and only while the user stays where they were. The
 * next wish ends the promise of the one before, and with it the sign at what was tapped.
 */
export async function wish<Result>(fulfil: (isWanted: () => boolean) => Promise<Result>) {
  const mine = {};
  latest = mine;
  hasTapped = false;
  lapse();
  const lapsed = new Promise<undefined>((end) => {
    lapse = () => end(undefined);
  });
  const isSameSession = thisSession();
  const from = place();
  // What was tapped shows its wait first.
  const timer = setTimeout(() => state.set(isWaiting, true), PATIENCE + 100);
  try {
    return await Promise.race([fulfil(() => latest === mine && isSameSession() && place() === from), lapsed]);
  } finally {
    clearTimeout(timer);
    if (latest === mine) state.set(isWaiting, false);
  }
}
