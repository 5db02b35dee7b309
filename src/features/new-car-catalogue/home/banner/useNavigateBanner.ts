import { push } from '@/core/navigation';
import { settings } from '@/core/settings';
import { openDeepLink } from '@/gates/links/deeplink';

type Target = { uri?: string | null; title: string; hasHeader: boolean };

export const useNavigateBanner = () => ({
  /** The app's own links open their screens like any link from outside, others a page in the app. */
  navigateBanner: ({ uri, title, hasHeader }: Target) => {
    if (!uri) return undefined;
    if (uri.startsWith(`${settings.APP_SCHEME}:`)) return openDeepLink(uri);
    return push('CommonWebView', { uri, title, hasHeader });
  },
});
