import { useEffect } from 'react';
import { openDeepLink, useDeeplink } from '@/gates/links/deeplink';
import { openTestAccess } from './testAccess';

/** Once the tabs are shown: opens the link that came before them, or the screen that a test's address names. */
export function useDeeplinkRouter() {
  const { isAppBooted, deferredDeeplinkPathNoBoot: deferredLink, resetDeeplinkPath } = useDeeplink();
  useEffect(() => {
    if (isAppBooted) openTestAccess();
  }, [isAppBooted]);
  useEffect(() => {
    if (!isAppBooted || !deferredLink) return;
    resetDeeplinkPath('no-boot');
    void openDeepLink(deferredLink);
  }, [isAppBooted, deferredLink, resetDeeplinkPath]);
}
