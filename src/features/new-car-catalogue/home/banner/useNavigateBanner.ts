import { push } from '@/core/navigation';
import { settings } from '@/core/settings';
import { openDeepLink } from '@/gates/links/deeplink';

type Target = { uri?: string | null; title: string; hasHeader: boolean };

export const useNavigateBanner = () => ({
  /** Opens the app's own links like a link from outside, and other addresses in the app's web view. */
  navigateBanner: ({ uri, title, hasHeader }: Target) => {
    if (!uri) return undefined;
    if (uri.startsWith(`${settings.APP_SCHEME}:`)) return openDeepLink(uri);
    return push('CommonWebView', { uri, title, hasHeader });
  },
});
