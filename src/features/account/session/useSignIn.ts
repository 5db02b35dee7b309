import { useState } from 'react';
import { sendAnalyticsEvent } from '@/api/analytics/sendAnalyticsEvent';
import { flarelane } from '@/api/marketingPush';
import { auth } from '@/api/rest/auth';
import type { SignInBody, SignUpForm } from '@/api/rest/auth.types';
import type { SkipProcess } from '@/core/navigation';
import { useIsShown } from '@/core/useIsShown';
import { useOneAtATime } from '../useOneAtATime';
import { type Ending, postSignIn } from './postSignIn';
import { isTaken, providerLabel, refusalOf, tellNetworkError } from './refusal';
import type { SignedUser } from './types';

export type SignInFailure = {
  state: boolean;
  /** Of the account that exists already, as people know it. */
  providerNm: string;
  message: '' | 'already-signed-up' | 'invalid-mail-pass';
};

const NO_SIGN_IN_FAILURE: SignInFailure = { state: false, providerNm: '', message: '' };
const NO_SIGN_UP_FAILURE = { state: false, providerNm: '' };

/** Signing in and up for one screen: what comes after the screen has been left counts for nothing. */
export function useSignIn() {
  const [signInFailed, setSignInFailed] = useState(NO_SIGN_IN_FAILURE);
  const [signUpFailed, setSignUpFailed] = useState(NO_SIGN_UP_FAILURE);
  const { isRunning, run } = useOneAtATime();
  const isShown = useIsShown();

  const signIn = (request: SignInBody, socialImageUrl?: string, skipProcess?: SkipProcess) =>
    run(async () => {
      try {
        const { data } = await auth.signIn(request);
        if (isShown())
          await postSignIn({ ...data, email: request.mail ?? '', socialImageUrl }, { skipProcess }, isShown);
      } catch (error) {
        if (!isShown()) return;
        const refusal = refusalOf(error);
        if (!refusal) return tellNetworkError();
        const message = isTaken(refusal) ? 'already-signed-up' : 'invalid-mail-pass';
        setSignInFailed({ state: true, providerNm: providerLabel(refusal), message });
      }
    });

  const signUp = (form: SignUpForm, skipProcess?: SkipProcess) =>
    run(async () => {
      try {
        const mail = form.mail || null;
        const { data } = await auth.signUp({ ...form, mail, profileImageUrl: form.profileImageUrl || null });
        sendAnalyticsEvent('SIGN_UP');
        if (!isShown() || !data.accessToken) return;
        const user: SignedUser = { ...data, email: mail ?? '', alreadySignedUp: true };
        await postSignIn(user, { skipProcess, isSignUp: true }, isShown);
        void flarelane?.updateUserData();
      } catch (error) {
        if (!isShown()) return;
        const refusal = refusalOf(error);
        if (!isTaken(refusal)) return tellNetworkError();
        setSignUpFailed({ state: true, providerNm: providerLabel(refusal) });
      }
    });

  return {
    signInFailed,
    signUpFailed,
    /** A sign-in or sign-up waits for its answer. */
    isSigning: isRunning,
    signIn,
    signUp,
    postSignIn: (user: SignedUser, ending: Ending) => postSignIn(user, ending, isShown),
    resetSignFailed: (kind: 'sign-in' | 'sign-up') =>
      kind === 'sign-in' ? setSignInFailed(NO_SIGN_IN_FAILURE) : setSignUpFailed(NO_SIGN_UP_FAILURE),
  };
}
