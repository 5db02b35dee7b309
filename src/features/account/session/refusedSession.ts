import { refused } from '@/api/clients';
import { errorReply } from '@/api/envelopes';
import { accountQuery } from '@/api/queries/account';
import { queryClient } from '@/api/queryClient';
import { IS_APP_BOOTED, state, USER_ACCESS_TOKEN } from '@/core/atoms';
import { navigator } from '@/core/navigation';
import { dropOverlays } from '@/core/overlayHost';
import { DEFAULT_SIGN_IN_TITLE, signInSheet } from '@/core/signInSheet';
import { countTaps } from '@/core/wish';
import { isSigningIn } from '@/gates/resets';
import type { Off } from '@/platform/off';

/** Milliseconds between the refusal and the sheet, which then replaces the dialogs of all refused calls. */
const AFTER_REFUSAL = 300;
/** Milliseconds between the end of the start and the sheet: a link that opens its screen meanwhile would close it. */
const AFTER_START = 1000;
/**
 * Milliseconds for which a session counts as valid after the profile has loaded. Some data load again with each
 * profile: if only their service refuses the user, refusals and profiles would follow each other without end.
 */
const TRUST = 10_000;

const place = () => navigator.current?.getCurrentRoute()?.key;

/** The refused token, the user's place and the number of their taps when the sheet last opened. */
let asked: { token?: string; at?: string; taps: number } = { taps: 0 };

/**
 * Whether the user is signing in already, or has only closed the sheet since it opened, with one tap: calls that the
 * app makes by itself do not open it again.
 */
const isAsked = (token: string) =>
  isSigningIn() || (asked.token === token && asked.at === place() && countTaps() - asked.taps <= 1);

function askToSignIn(token: string) {
  const open = () => {
    if (state.get(USER_ACCESS_TOKEN) !== token || isAsked(token)) return;
    asked = { token, at: place(), taps: countTaps() };
    // The dialogs that tell of refused calls would stay above the sign-in.
    dropOverlays();
    signInSheet.open({ title: DEFAULT_SIGN_IN_TITLE });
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
export function watchForRefusal(): Off {
  let validUntil = 0;
  return refused.on(() => {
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
}
