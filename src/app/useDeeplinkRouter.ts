import { useEffect } from 'react';
import { openDeepLink, useDeeplink } from '@/gates/links/deeplink';
import { openDoor } from './door';

/** Opens the link that came before the tabs stood, once. */
export function useDeeplinkRouter() {
  const { isAppBooted, deferredDeeplinkPathNoBoot: held, resetDeeplinkPath } = useDeeplink();
  useEffect(() => {
    if (isAppBooted) openDoor();
  }, [isAppBooted]);
  useEffect(() => {
    if (!isAppBooted || !held) return;
    resetDeeplinkPath('no-boot');
    void openDeepLink(held);
  }, [isAppBooted, held, resetDeeplinkPath]);
}
