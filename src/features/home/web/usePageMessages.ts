import { NavigationContext, NavigationRouteContext, StackActions } from '@react-navigation/native';
import { useContext } from 'react';
import { push } from '@/core/navigation';
import { shareLink } from '@/core/share';
import { usePresence } from '@/core/usePresence';
import type { NavigationType } from '@/gates/shortcuts/openShortcut';
import { OutLink } from '@/gates/shortcuts/outLinks';
import { rowOf } from '@/gates/shortcuts/shortcutScreenList';
import { useNoticedShortcuts } from '@/gates/shortcuts/useNoticedShortcuts';
import { isPage } from '@/platform/address';
import { links } from '@/platform/links';
import { stringToTargetType } from '../banners/bannerTarget';

/** What a page asks the app for, as the page wrote it. */
type WebViewBridgeMessage =
  | { action: 'newCar' | 'close' }
  | { action: 'event'; params: EventParams }
  | { action: 'outLink'; params: { outLinkKey: string } }
  | { action: 'screen'; params: { shortcutKey: string } }
  | { action: 'share'; params: { key?: string; url?: string } };
type EventParams = { subtitle?: string; open_browser?: boolean; url?: string; hasHeader?: boolean; title?: string };

type TakeTouch = () => boolean;

const isOurs = (message: unknown): message is WebViewBridgeMessage =>
  typeof message === 'object' && message !== null && 'isKavrinWebView' in message && message.isKavrinWebView === true;

/** Closes the screen that the caller stands in, wherever it is by now; asked twice, it closes no other. */
function useLeave() {
  const navigation = useContext(NavigationContext);
  const key = useContext(NavigationRouteContext)?.key;
  return () => {
    const stack = navigation?.getState();
    if (!stack?.routes.some((route) => route.key === key)) return;
    navigation?.dispatch({ ...StackActions.pop(), source: key, target: stack.key });
  };
}

/** Does what pages ask for, behind the gates that everybody passes. Every other text goes to the screen. */
export function usePageMessages(onMessageData?: (text: string, url: string) => void) {
  const { navigateByScreenTypes, openNamedShortcut } = useNoticedShortcuts();
  const leave = useLeave();
  const { isHere } = usePresence();

  /** Only a touch of the page leads out of the app: no page may open windows by itself. */
  const openNamed = (id: string, type: NavigationType, takeTouch: TakeTouch, params?: object) => {
    const leadsOut = type === 'webview' && rowOf(OutLink, id)?.openBrowser;
    return leadsOut && !takeTouch() ? undefined : openNamedShortcut(id, type, params);
  };

  async function openEvent({ subtitle, open_browser, url = '', hasHeader, title }: EventParams, takeTouch: TakeTouch) {
    const { shortcutId, navigationType, optionalParams } = stringToTargetType(subtitle) ?? {};
    if (shortcutId && navigationType) return openNamed(shortcutId, navigationType, takeTouch, optionalParams);
    // Any page may ask: an address that starts another app stays closed, as the page screen tells.
    if (open_browser && isPage(url)) return takeTouch() ? links.open(url) : undefined;
    return push('CommonWebView', { uri: url, hasHeader, title });
  }

  function follow(message: WebViewBridgeMessage, takeTouch: TakeTouch): unknown {
    switch (message.action) {
      case 'newCar':
        return navigateByScreenTypes('NewCarTab', 'tab');
      case 'event':
        return openEvent(message.params, takeTouch);
      case 'outLink':
        return openNamed(message.params.outLinkKey, 'webview', takeTouch);
      case 'screen':
        return openNamed(message.params.shortcutKey, 'screen', takeTouch);
      case 'close':
        return leave();
      case 'share': {
        const { key, url } = message.params;
        return key && url && takeTouch() ? shareLink(key, url) : undefined;
      }
      default:
        return undefined;
    }
  }

  const take = async (text: string, _origin: string, url: string, takeTouch: TakeTouch) => {
    try {
      const message: unknown = JSON.parse(text);
      // A page that lies under other screens steers nothing.
      if (isOurs(message)) return void (isHere() && (await follow(message, takeTouch)));
    } catch (error) {
      console.warn('웹 페이지의 메시지를 처리하지 못함:', error);
    }
    onMessageData?.(text, url);
  };
  return { take, leave };
}
