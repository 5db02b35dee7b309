import { useEffect } from 'react';
import { openDeepLink, useDeeplink } from '@/gates/links/deeplink';
import { openTestAccess } from './testAccess';

/** Opens the link that came before the tabs were shown, once. */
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
