import { atom } from 'jotai';
import { state } from './atoms';
import { navigator } from './navigation';
import { createSessionCheck } from './session';

/** Milliseconds before a loading indicator appears: most answers come sooner. */
export const SHOW_INDICATOR_AFTER = 300;

const isWaiting = atom(false);
const indicatorCount = atom(0);
/** Called by each loading indicator when it appears. Returns the function to call when the indicator disappears. */
export const registerLoadingIndicator = () => {
  state.set(indicatorCount, (count) => count + 1);
  return () => state.set(indicatorCount, (count) => count - 1);
};
/** True while something is about to open and no component shows a loading indicator for it. */
export const NEEDS_LOADING_INDICATOR = atom((get) => get(isWaiting) && get(indicatorCount) === 0);

let tapCount = 0;
export const recordTap = () => {
  tapCount += 1;
};
/** How often the user has tapped since the app started. */
export const getTapCount = () => tapCount;
let tapCountAtLatestCall = 0;

/** Counts only the sheets and dialogs that the user has opened, not those that opened by themselves. */
let userOverlayCount = 0;
/** Shows the loading indicator only while what the latest call is about to open is still wanted. */
let updateIndicator = () => {};
/**
 * Called by each sheet and dialog when it opens. If the user has tapped since the latest call of `openWhenReady`, the
 * sheet counts as opened by the user, and what that call was about to open is no longer wanted.
 */
export const recordOverlayOpening = () => {
  if (tapCount <= tapCountAtLatestCall) return;
  userOverlayCount += 1;
  updateIndicator();
};

/** Changes when the user opens another screen, a sheet or a dialog. */
const currentPlace = () => `${navigator.current?.getCurrentRoute()?.key} ${userOverlayCount}`;

let latestCall: object | undefined;
/** Ends the wait of the latest call. */
let cancelLatestCall = () => {};

/**
 * For a tap or link that can open something only after an answer from the server. Before `open` shows anything, it must
 * call `isWanted`, which returns true only for the latest call, in the same session, and while the user stays at the
 * screen. The next call resolves the promise of this one, so that the tapped button stops showing its indicator.
 */
export async function openWhenReady<Result>(open: (isWanted: () => boolean) => Promise<Result>) {
  const thisCall = {};
  latestCall = thisCall;
  tapCountAtLatestCall = tapCount;
  cancelLatestCall();
  const cancelled = new Promise<undefined>((resolve) => {
    cancelLatestCall = () => resolve(undefined);
  });
  const isSameSession = createSessionCheck();
  const startPlace = currentPlace();
  const isWanted = () => latestCall === thisCall && isSameSession() && currentPlace() === startPlace;
  let isSlow = false;
  updateIndicator = () => state.set(isWaiting, isSlow && isWanted());
  const unsubscribe = navigator.addListener('state', updateIndicator);
  // The tapped button shows its own indicator after `SHOW_INDICATOR_AFTER`. Only if there is none, another one appears.
  const timer = setTimeout(() => {
    isSlow = true;
    updateIndicator();
  }, SHOW_INDICATOR_AFTER + 100);
  try {
    return await Promise.race([open(isWanted), cancelled]);
  } finally {
    clearTimeout(timer);
    unsubscribe();
    isSlow = false;
    updateIndicator();
  }
}
