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

/** The service's own window first, then the account that belongs to whoever signed in there. */
export function useSocialSignIn(skipProcess?: SkipProcess) {
  const { signIn, isSigning, signInFailed, resetSignFailed } = useUserSignStatus();
  const [provider, setProvider] = useState<SocialProviderName>();
  const isAsking = useRef(false);

  // Whoever comes back from a service's app by hand leaves its question without an answer for ever.
  useEffect(
    () =>
      lifecycle.on((state) => {
        if (state === 'active') isAsking.current = false;
      }),
    [],
  );

  async function ask(asked: SocialProviderName) {
    if (isAsking.current) return;
    isAsking.current = true;
    sendAnalyticsEvent(CLICKS[asked]);
    try {
      const { providerId, mail = '', picture } = await socialSignIn[asked]();
      setProvider(asked);
      void signIn({ providerId, providerNm: asked, mail }, picture, skipProcess);
    } catch (error) {
      // The message alone: a service's error may carry the person's data.
      if (!(error instanceof SocialSignInCancelled)) console.warn(`${asked}:`, (error as Error).message);
    } finally {
      isAsking.current = false;
    }
  }

  return {
    /** Not to be waited for: see above. */
    signInWith: (asked: SocialProviderName) => void ask(asked),
    /** Whose person our own server is being asked about. */
    busy: isSigning ? provider : undefined,
    signInFailed,
    resetSignFailed,
  };
}
