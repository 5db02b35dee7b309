import { atom } from 'jotai';
import { state } from './atoms';
import { navigator } from './navigation';
import { thisSession } from './session';

/** Something that was tapped waits for an answer before it can open. */
export const IS_WISH_WAITING = atom(false);
/** Milliseconds without a word: most answers are there sooner. */
const PATIENCE = 300;

let windows = 0;
/** Each sheet and dialog tells when it opens: whoever looks at one has gone elsewhere. */
export const noteWindow = () => {
  windows += 1;
};

const place = () => `${navigator.current?.getCurrentRoute()?.key} ${windows}`;

let latest: object | undefined;

/**
 * For taps and links that open something once an answer has come. Before it shows anything, `fulfil` asks whether that
 * is still wanted: only the last wish is, only in its session, and only while the person stays where they were.
 */
export async function wish<Result>(fulfil: (isWanted: () => boolean) => Promise<Result>): Promise<Result> {
  const mine = {};
  latest = mine;
  const isSameSession = thisSession();
  const from = place();
  const timer = setTimeout(() => state.set(IS_WISH_WAITING, true), PATIENCE);
  try {
    return await fulfil(() => latest === mine && isSameSession() && place() === from);
  } finally {
    clearTimeout(timer);
    if (latest === mine) state.set(IS_WISH_WAITING, false);
  }
}
