import { StackActions } from '@react-navigation/native';
import { sendAnalyticsEvent } from '@/api/analytics/sendAnalyticsEvent';
import { setAuthorization, setTempAuthorization } from '@/api/clients';
import { updateMarketingData } from '@/api/marketingPush';
import { reloadWithNewToken } from '@/api/recovery';
import type { SocialProviderName } from '@/api/rest/auth.types';
import { appStorage } from '@/core/appStorage';
import { IS_SIGN_UP_PROCESS, state, USER_ACCESS_TOKEN } from '@/core/atoms';
import { navigator, push, type SkipProcess } from '@/core/navigation';
import { createSessionCheck, renewSession } from '@/core/session';
import { getFcmToken } from '@/design-system/useKVPermissions';
import { carryOverPayments } from '@/features/expenditure/public';
import { openDeferredLink, resetDeeplinkPath } from '@/gates/links/deeplink';
import {
  closeSignInScreens,
  customizeRoutesWithReset,
  keepSignInScreens,
  resetRoutesToTab,
  resetRoutesToTop,
} from '@/gates/resets';
import { getInitialStatus } from './mailCheck';
import { introduceUser } from './person';
import { registerForPushes } from './pushes';
import { signedInAs } from './signedInAs';
import { endSession, forgetStoredData } from './signOut';
import type { SignedUser } from './types';

/**
 * Where a completed sign-in leads: to `skipProcess`, if it is given. Else a sign-up leads to the registration of the
 * first car and to a few questions, a sign-in after the session has run out to the screens that were open, and any other
 * to the open tab.
 */
export type Ending = { skipProcess?: SkipProcess; isSignUp?: boolean };

function startSignUp(user: SignedUser, providerNm: SocialProviderName, { skipProcess }: Ending) {
  const { email = '', providerId, socialImageUrl = '' } = user;
  sendAnalyticsEvent('SIGN_UP_PROCESS_START', undefined, { mixpanel: { eventParams: { signup_method: providerNm } } });
  push('LoginSignUpWithEmail', {
    signUpInfo: { email, providerId: providerId ?? '', providerNm, imageUrl: socialImageUrl },
    skipProcess,
  });
}

/** A link can open the sign-in while another user is still signed in: their session ends and leaves no data behind. */
async function endFormerSession() {
  if (!state.get(USER_ACCESS_TOKEN)) return forgetStoredData();
  const restorePayments = await carryOverPayments();
  await endSession();
  await restorePayments();
  return keepSignInScreens();
}

/**
 * If the phone cannot store the token, the session lasts until the app is closed. `isBack`: the same user signs in
 * again. Then their data stay, and their session goes on.
 */
async function startSession(token: string, user: SignedUser, isBack: boolean) {
  if (!isBack) await endFormerSession();
  setAuthorization(token);
  await appStorage.setLocalStorageItem('accessToken', token).catch(() => {});
  await signedInAs.keep(user);
  if (!isBack) return state.set(USER_ACCESS_TOKEN, token);
  renewSession(token);
  reloadWithNewToken();
}

function leaveSignIn({ skipProcess, isSignUp = false }: Ending, isBack: boolean) {
  const hasSteps = isSignUp && !skipProcess;
  state.set(IS_SIGN_UP_PROCESS, hasSteps);
  if (hasSteps) {
    // The link that asked for the sign-in would open above these steps.
    resetDeeplinkPath('sign-required');
    return customizeRoutesWithReset([
      { name: 'LoginSignUpAdditionalInfo' },
      { name: 'CarRegistMain', params: { isSignUpProcess: true } },
    ]);
  }
  if (skipProcess) resetRoutesToTab(skipProcess.tab, skipProcess.nextScreen, skipProcess.params as never);
  else if (isBack) closeSignInScreens();
  else if (navigator.getRootState()?.index) navigator.dispatch(StackActions.popToTop());
  void openDeferredLink();
}

/** Tells the trackers of the user once the profile has loaded. The sign-in does not wait for that. */
async function reportSignIn({ providerNm }: SignedUser, { isSignUp }: Ending) {
  const isSameSession = createSessionCheck();
  const profile = await introduceUser();
  if (!isSameSession()) return;
  if (isSignUp) updateMarketingData();
  if (profile?.providerNm === 'kavrin') return;
  sendAnalyticsEvent('SIGN_IN_PROCESS_START', profile?.accountId, {
    mixpanel: { eventParams: { login_method: profile?.providerNm ?? providerNm } },
  });
}

/**
 * What follows a successful sign-in or sign-up. A social account that is new here is led to the sign-up, and an account
 * whose mail address is not confirmed to the confirmation. For any other account with a token the session begins,
 * unless `isWanted` has turned false because the user has left. Rejects when the server does not answer before that.
 */
export async function postSignIn(user: SignedUser, ending: Ending, isWanted: () => boolean) {
  const { providerNm, accessToken, email = '' } = user;
  if (providerNm !== 'kavrin' && !user.alreadySignedUp) return startSignUp(user, providerNm, ending);
  if (!accessToken) return;

  setTempAuthorization(accessToken);
  const { isValidated } = await getInitialStatus().catch((error) => {
    // The account exists by now: signing up once more would only be refused.
    if (ending.isSignUp) return { isValidated: false };
    throw error;
  });
  if (!isWanted()) return;
  if (!isValidated) {
    const { skipProcess } = ending;
    return resetRoutesToTop('LoginSendEmail', { email, from: 'signUp', authUser: user, skipProcess });
  }

  // A sign-up never continues a session: the new account may have the address of a deleted one.
  const isBack = !ending.isSignUp && state.get(USER_ACCESS_TOKEN) !== '' && (await signedInAs.isSame(user));
  await startSession(accessToken, user, isBack);
  void reportSignIn(user, ending);
  void registerForPushes(accessToken, getFcmToken());
  sendAnalyticsEvent('SIGN_IN');
  leaveSignIn(ending, isBack);
}
