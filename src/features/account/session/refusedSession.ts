import { errorReply } from '@/api/envelopes';
import { accountQuery } from '@/api/queries/account';
import { queryClient } from '@/api/queryClient';
import { IS_APP_BOOTED, state, USER_ACCESS_TOKEN } from '@/core/atoms';
import { dropOverlays } from '@/core/overlayHost';
import { thisSession } from '@/core/session';
import { DEFAULT_SIGN_IN_TITLE, signInSheet } from '@/core/signInSheet';
import type { Off } from '@/platform/off';

/** Milliseconds between the tabs' first showing and the sheet: a link that opens its screen then would close it. */
const AFTER_START = 1000;

function askToSignIn() {
  const isSameSession = thisSession();
  const open = () => {
    if (!isSameSession()) return;
    // The dialog that tells of the refused write would stay above the sign-in.
    dropOverlays();
    signInSheet.open({ title: DEFAULT_SIGN_IN_TITLE });
  };
  if (state.get(IS_APP_BOOTED)) return open();
  const off = state.sub(IS_APP_BOOTED, () => {
    off();
    setTimeout(open, AFTER_START);
  });
}

/**
 * Asks the user to sign in again when the server no longer takes the session, once a session. A refused profile is the
 * sign of that; when anything else is refused, the profile is asked for.
 */
export function watchForRefusal(): Off {
  const { queryKey } = accountQuery.getUserProfile();
  let told = '';
  return queryClient.getQueryCache().subscribe((event) => {
    if (event.type !== 'updated' || event.action.type !== 'error') return;
    const token = state.get(USER_ACCESS_TOKEN);
    if (!token || token === told || errorReply(event.action.error)?.status !== 401) return;
    if (event.query.queryKey[0] !== queryKey[0]) {
      void queryClient.refetchQueries({ queryKey }, { cancelRefetch: false });
      return;
    }
    told = token;
    askToSignIn();
  });
}
