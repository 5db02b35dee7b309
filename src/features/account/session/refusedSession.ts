import { refused } from '@/api/clients';
import { errorReply } from '@/api/envelopes';
import { accountQuery } from '@/api/queries/account';
import { queryClient } from '@/api/queryClient';
import { IS_APP_BOOTED, state, USER_ACCESS_TOKEN } from '@/core/atoms';
import { navigator } from '@/core/navigation';
import { getTapCount } from '@/core/openWhenReady';
import { closeOverlays } from '@/core/overlayHost';
import { DEFAULT_SIGN_IN_TITLE, signInSheet } from '@/core/signInSheet';
import { isSigningIn } from '@/gates/resets';
import type { Unsubscribe } from '@/platform/unsubscribe';

/** Milliseconds between the refusal and the sheet, which then replaces the dialogs of all refused calls. */
const AFTER_REFUSAL = 300;
/** Milliseconds between the end of the start and the sheet: a link that opens its screen meanwhile would close it. */
const AFTER_START = 1000;
/**
 * Milliseconds for which a session counts as valid after the profile has loaded. Some data load again with each
 * profile: if only their service refuses the user, refusals and profiles would follow each other without end.
 */
const TRUST = 10_000;

/** The refused token for which the sheet has opened, and how many of the user's taps do not open it again. */
let asked: { token?: string; taps: number } = { taps: 0 };

/** Runs when the sheet has been closed, and when another screen shows: only what the user then does on it counts. */
const waitForTap = () => {
  asked.taps = getTapCount();
};

/**
 * Whether the user is signing in already, or has closed the sheet and done nothing on the shown screen since. Most
 * screens need no account, but call for the user's data by themselves: that does not open the sheet again.
 */
const isAsked = (token: string) => isSigningIn() || (asked.token === token && getTapCount() <= asked.taps);

function askToSignIn(token: string) {
  const open = () => {
    if (state.get(USER_ACCESS_TOKEN) !== token || isAsked(token)) return;
    // The next tap answers the sheet.
    asked = { token, taps: getTapCount() + 1 };
    // The dialogs that tell of refused calls would stay above the sign-in.
    closeOverlays();
    signInSheet.open({ title: DEFAULT_SIGN_IN_TITLE, onDismiss: waitForTap });
  };
  if (state.get(IS_APP_BOOTED)) return void setTimeout(open, AFTER_REFUSAL);
  const off = state.sub(IS_APP_BOOTED, () => {
    off();
    setTimeout(open, AFTER_START);
  });
}

/**
 * Asks the user to sign in again when the server no longer accepts the session. A single service may refuse a call for
 * a reason of its own: the profile tells whether it is the session.
 */
export function watchForRefusal(): Unsubscribe {
  let validUntil = 0;
  const offScreens = navigator.addListener('state', waitForTap);
  const offCalls = refused.on(() => {
    const token = state.get(USER_ACCESS_TOKEN);
    if (!token || isAsked(token) || Date.now() < validUntil) return;
    queryClient.fetchQuery(accountQuery.getUserProfile()).then(
      () => {
        validUntil = Date.now() + TRUST;
      },
      (error) => {
        if (errorReply(error)?.status === 401) askToSignIn(token);
      },
    );
  });
  return () => {
    offScreens();
    offCalls();
  };
}
