import { useAnalytics } from '@/api/analytics/useAnalytics';
import { push } from '@/core/navigation';
import { DEFAULT_NETWORK_ERROR_PARAM, GlobalBaseModal } from '@/design-system/GlobalBaseModal';
import { openDeepLink } from '@/gates/links/deeplink';
import { useShortcutNavigation } from '@/gates/shortcuts/useShortcutNavigation';
import { isAppLink } from '@/platform/address';
import { links } from '@/platform/links';
import type { TargetedBanner } from './bannerTarget';

/** The events for taps on banners, by their place as in `BANNER_TYPE`. */
const BANNER_ACTION_EVENT = {
  'buy-car': 'HOME_BUY_CAR_TAB_BANNER_CLICK',
  manage: 'HOME_MANAGE_TAB_BANNER_CLICK',
  life: 'HOME_LIFE_TAB_BANNER_CLICK',
} as const;

export function useBannerNavigation(place: keyof typeof BANNER_ACTION_EVENT) {
  const { sendEvent } = useAnalytics();
  const { openNamedShortcut } = useShortcutNavigation();
  return {
    /** Opens the banner's screen, behind its gates, or else its address, in the browser or in the app. */
    bannerNavigate: async ({ id, target = {}, open_browser, url, title }: TargetedBanner) => {
      const eventParams = { banner_id: id };
      sendEvent(BANNER_ACTION_EVENT[place], {
        internal: { object_id: String(id) },
        ga: { eventParams },
        mixpanel: { eventParams },
      });
      const { navigationType, shortcutId, optionalParams, eventName, hasHeader } = target;
      if (navigationType && shortcutId) {
        if (eventName) sendEvent(eventName);
        await openNamedShortcut(shortcutId, navigationType, optionalParams);
      } else if (url && isAppLink(url)) {
        await openDeepLink(url);
      } else if (open_browser && url) {
        await links.open(url).catch(() => GlobalBaseModal.open(DEFAULT_NETWORK_ERROR_PARAM));
      } else {
        push('CommonWebView', { uri: url ?? '', hasHeader, title: title.replaceAll('\n', ' ') });
      }
    },
  };
}
