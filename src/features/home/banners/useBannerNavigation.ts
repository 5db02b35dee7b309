import { useAnalytics } from '@/api/analytics/useAnalytics';
import { push } from '@/core/navigation';
import { DEFAULT_NETWORK_ERROR_PARAM, GlobalBaseModal } from '@/design-system/GlobalBaseModal';
import { useShortcuts } from '@/gates/shortcuts/useShortcuts';
import { links } from '@/platform/links';
import type { TargetedBanner } from './bannerTarget';

export function useBannerNavigation() {
  const { sendEvent } = useAnalytics();
  const { openNamedShortcut } = useShortcuts();
  return {
    /** Opens the banner's screen, behind its gates, or else its address, in the browser or in the app. */
    bannerNavigate: async ({ target = {}, open_browser, url, title }: TargetedBanner) => {
      const { navigationType, shortcutId, optionalParams, eventName, hasHeader } = target;
      if (navigationType && shortcutId) {
        if (eventName) sendEvent(eventName);
        await openNamedShortcut(shortcutId, navigationType, optionalParams);
      } else if (open_browser && url) {
        await links.open(url).catch(() => GlobalBaseModal.open(DEFAULT_NETWORK_ERROR_PARAM));
      } else {
        push('CommonWebView', { uri: url ?? '', hasHeader, title });
      }
    },
  };
}
