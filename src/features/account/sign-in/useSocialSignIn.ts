import { useEffect, useRef, useState } from 'react';
import type { ActionEventKey } from '@/api/analytics/actionEvent';
import { sendAnalyticsEvent } from '@/api/analytics/sendAnalyticsEvent';
import type { SocialProviderName } from '@/api/rest/auth.types';
import type { SkipProcess } from '@/core/navigation';
import { lifecycle } from '@/platform/lifecycle';
import { socialSignIn } from '@/platform/socialSignIn';
import { SocialSignInCancelled, SocialSignInOffline } from '@/platform/socialSignInErrors';
import { showNetworkError } from '../session/refusal';
import { useUserSignStatus } from '../session/useUserSignStatus';

const CLICK_EVENTS: Record<SocialProviderName, ActionEventKey> = {
  kakao: 'SIGN_IN_KAKAO_CLICK',
  google: 'SIGN_IN_GOOGLE_CLICK',
  apple: 'SIGN_IN_APPLE_CLICK',
};

/** The sign-in by a social service: first in the service's own window, then at our server. */
export function useSocialSignIn(skipProcess?: SkipProcess) {
  const { signIn, isSigning, signInFailed, resetSignFailed } = useUserSignStatus();
  /** The service that has accepted the user last. */
  const [acceptedBy, setAcceptedBy] = useState<SocialProviderName>();
  const isServiceOpen = useRef(false);

  // No answer comes when the user returns from the service's app by hand: the next press must work again.
  useEffect(
    () =>
      lifecycle.on((state) => {
        if (state === 'active') isServiceOpen.current = false;
      }),
    [],
  );

  async function openService(provider: SocialProviderName) {
    if (isServiceOpen.current) return;
    isServiceOpen.current = true;
    sendAnalyticsEvent(CLICK_EVENTS[provider]);
    try {
      const { providerId, mail = '', picture } = await socialSignIn[provider]();
      setAcceptedBy(provider);
      void signIn({ providerId, providerNm: provider, mail }, picture, skipProcess);
    } catch (error) {
      if (error instanceof SocialSignInOffline) return showNetworkError();
      // Only the message: a service's error may contain the user's data.
      if (!(error instanceof SocialSignInCancelled)) console.warn(`${provider}:`, (error as Error).message);
    } finally {
      isServiceOpen.current = false;
    }
  }

  return {
    /** Does not return the promise, so that the button does not wait for it: the service's answer may never come. */
    signInWith: (provider: SocialProviderName) => void openService(provider),
    /** The service whose account is being signed in at our server. */
    busyProvider: isSigning ? acceptedBy : undefined,
    signInFailed,
    resetSignFailed,
  };
}
