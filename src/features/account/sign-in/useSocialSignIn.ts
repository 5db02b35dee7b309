import { useEffect, useRef, useState } from 'react';
import type { ActionEventKey } from '@/api/analytics/actionEvent';
import { sendAnalyticsEvent } from '@/api/analytics/sendAnalyticsEvent';
import type { SocialProviderName } from '@/api/rest/auth.types';
import type { SkipProcess } from '@/core/navigation';
import { lifecycle } from '@/platform/lifecycle';
import { socialSignIn } from '@/platform/socialSignIn';
import { SocialSignInCancelled } from '@/platform/socialSignInCancelled';
import { useUserSignStatus } from '../useUserSignStatus';

const CLICKS: Record<SocialProviderName, ActionEventKey> = {
  kakao: 'SIGN_IN_KAKAO_CLICK',
  google: 'SIGN_IN_GOOGLE_CLICK',
  apple: 'SIGN_IN_APPLE_CLICK',
};

/** The sign-in by a social service: first in the service's own window, then at our server. */
export function useSocialSignIn(skipProcess?: SkipProcess) {
  const { signIn, isSigning, signInFailed, resetSignFailed } = useUserSignStatus();
  const [provider, setProvider] = useState<SocialProviderName>();
  const isAsking = useRef(false);

  // No answer comes when the user returns from the service's app by hand: the next press must work again.
  useEffect(
    () =>
      lifecycle.on((state) => {
        if (state === 'active') isAsking.current = false;
      }),
    [],
  );

  async function ask(chosen: SocialProviderName) {
    if (isAsking.current) return;
    isAsking.current = true;
    sendAnalyticsEvent(CLICKS[chosen]);
    try {
      const { providerId, mail = '', picture } = await socialSignIn[chosen]();
      setProvider(chosen);
      void signIn({ providerId, providerNm: chosen, mail }, picture, skipProcess);
    } catch (error) {
      // Only the message: a service's error may contain the user's data.
      if (!(error instanceof SocialSignInCancelled)) console.warn(`${chosen}:`, (error as Error).message);
    } finally {
      isAsking.current = false;
    }
  }

  return {
    /** Returns nothing to wait for: the service's answer may never come. */
    signInWith: (chosen: SocialProviderName) => void ask(chosen),
    /** The service whose account is being signed in at our server. */
    busy: isSigning ? provider : undefined,
    signInFailed,
    resetSignFailed,
  };
}
