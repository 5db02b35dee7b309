import { useRef, useState } from 'react';
import { sendAnalyticsEvent } from '@/api/analytics/sendAnalyticsEvent';
import { auth } from '@/api/rest/auth';
import type { AuthUser, SignInBody, SignUpForm } from '@/api/rest/auth.types';
import { useWrite } from '@/api/useWrite';
import type { Write } from '@/api/write';
import type { SkipProcess } from '@/core/navigation';
import { useScreenStatus } from '@/core/useScreenStatus';
import { beginAttempt } from './attempt';
import { postSignIn, type SignInTarget } from './postSignIn';
import { isAlreadySignedUp, providerLabel, refusalOf, showNetworkError } from './refusal';
import type { SignedUser } from './types';

export type SignInFailure = {
  /** Whether a try has failed and its dialog is open. */
  state: boolean;
  /** The Korean name of the service that the existing account signs in with. */
  providerNm: string;
  message: '' | 'already-signed-up' | 'invalid-mail-pass';
};

const NO_SIGN_IN_FAILURE: SignInFailure = { state: false, providerNm: '', message: '' };
const NO_SIGN_UP_FAILURE = { state: false, providerNm: '' };

const credentialsOf = ({ providerNm, mail, password = '', providerId = '' }: SignUpForm): SignInBody =>
  providerNm === 'kavrin' ? { providerNm, mail: mail ?? '', password } : { providerNm, providerId, mail };

/** Signs in to the account that an earlier try to sign up has created; undefined if there is none. */
const signInToExistingAccount = (form: SignUpForm) =>
  auth.signIn(credentialsOf(form)).then(
    (reply) => (reply.data.accessToken ? reply : undefined),
    (error) => {
      if (!refusalOf(error)) throw error;
      return undefined;
    },
  );

/**
 * Accounts whose sign-up was sent and not answered. They may exist: the server then refuses the next try, which signs in
 * instead. `findOutcome` does the same, but only for a retry on the same screen.
 */
const unansweredSignUps = new Set<string>();

const signUpRequest: Write<SignUpForm, { data: AuthUser }> = {
  send: async (form) => {
    const account = JSON.stringify([form.providerNm, form.providerId || form.mail]);
    const wasSent = unansweredSignUps.has(account);
    unansweredSignUps.add(account);
    try {
      const reply = await auth.signUp({
        ...form,
        mail: form.mail || null,
        profileImageUrl: form.profileImageUrl || null,
      });
      unansweredSignUps.delete(account);
      return reply;
    } catch (error) {
      const refusal = refusalOf(error);
      const existingAccount = wasSent && isAlreadySignedUp(refusal) ? await signInToExistingAccount(form) : undefined;
      if (refusal) unansweredSignUps.delete(account);
      if (existingAccount) return existingAccount;
      throw error;
    }
  },
  findOutcome: signInToExistingAccount,
};

/** Signing in and up for one screen: answers that come after the user has left the screen are ignored. */
export function useUserSignStatus() {
  const [signInFailed, setSignInFailed] = useState(NO_SIGN_IN_FAILURE);
  const [signUpFailed, setSignUpFailed] = useState(NO_SIGN_UP_FAILURE);
  const [isSigningIn, setIsSigningIn] = useState(false);
  // Each screen has a copy: calls of the same write wait for each other, and one from another screen may hang.
  const [screenSignUpRequest] = useState(() => ({ ...signUpRequest }));
  const signUpWrite = useWrite(screenSignUpRequest);
  const { isStillOnTop } = useScreenStatus();
  const runningInput = useRef('');

  /** The user may sign in another way while one try hangs. A second press with the same input does nothing. */
  const signIn = async (request: SignInBody, socialImageUrl?: string, skipProcess?: SkipProcess) => {
    const input = JSON.stringify(request);
    if (runningInput.current === input) return;
    runningInput.current = input;
    setIsSigningIn(true);
    const isLatest = beginAttempt();
    const isWanted = () => isLatest() && isStillOnTop();
    try {
      const { data } = await auth.signIn(request);
      if (isWanted())
        await postSignIn({ ...data, email: request.mail ?? '', socialImageUrl }, { skipProcess }, isWanted);
    } catch (error) {
      if (!isWanted()) return;
      const refusal = refusalOf(error);
      if (!refusal) return showNetworkError();
      const message = isAlreadySignedUp(refusal) ? 'already-signed-up' : 'invalid-mail-pass';
      setSignInFailed({ state: true, providerNm: providerLabel(refusal), message });
    } finally {
      if (runningInput.current === input) {
        runningInput.current = '';
        setIsSigningIn(false);
      }
    }
  };

  const signUp = (form: SignUpForm, skipProcess?: SkipProcess) => {
    const isLatest = beginAttempt();
    const isWanted = () => isLatest() && isStillOnTop();
    return signUpWrite.write(form, {
      onSuccess: async ({ data }) => {
        sendAnalyticsEvent('SIGN_UP');
        if (!isWanted() || !data.accessToken) return;
        // The account exists by now: `postSignIn` must not begin another sign-up.
        const user: SignedUser = { ...data, email: form.mail ?? '', alreadySignedUp: true };
        await postSignIn(user, { skipProcess, isSignUp: true }, isWanted).catch(showNetworkError);
      },
      onError: (error) => {
        const refusal = refusalOf(error);
        if (!isAlreadySignedUp(refusal)) return showNetworkError();
        setSignUpFailed({ state: true, providerNm: providerLabel(refusal) });
      },
    });
  };

  return {
    signInFailed,
    signUpFailed,
    /** A sign-in or sign-up is under way. */
    isSigning: isSigningIn || signUpWrite.isWriting,
    signIn,
    signUp,
    postSignIn: (user: SignedUser, target: SignInTarget) => postSignIn(user, target, isStillOnTop),
    resetSignFailed: (kind: 'sign-in' | 'sign-up') =>
      kind === 'sign-in' ? setSignInFailed(NO_SIGN_IN_FAILURE) : setSignUpFailed(NO_SIGN_UP_FAILURE),
  };
}
