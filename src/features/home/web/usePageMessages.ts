import { NavigationContext, NavigationRouteContext, StackActions } from '@react-navigation/native';
import { useContext } from 'react';
import { push } from '@/core/navigation';
import { shareLink } from '@/core/share';
import { useScreenStatus } from '@/core/useScreenStatus';
import type { NavigationType } from '@/gates/shortcuts/openShortcut';
import { OutLink } from '@/gates/shortcuts/outLinks';
import { rowOf } from '@/gates/shortcuts/shortcutScreenList';
import { useShortcuts } from '@/gates/shortcuts/useShortcuts';
import { isWebAddress } from '@/platform/address';
import { links } from '@/platform/links';
import { stringToTargetType } from '../banners/bannerTarget';

/** A web page's request to the app, as the page has written it. */
type WebViewBridgeMessage =
  | { action: 'newCar' | 'close' }
  | { action: 'event'; params: EventParams }
  | { action: 'outLink'; params: { outLinkKey: string } }
  | { action: 'screen'; params: { shortcutKey: string } }
  | { action: 'share'; params: { key?: string; url?: string } };
type EventParams = {
  /** Names the screen to open, as JSON like that of a banner. Without it, `url` opens. */
  subtitle?: string;
  open_browser?: boolean;
  url?: string;
  hasHeader?: boolean;
  title?: string;
};

/** True once after each touch of the page: see `PageViewProps`. */
type ConsumeTouch = () => boolean;

const isRequest = (message: unknown): message is WebViewBridgeMessage =>
  typeof message === 'object' && message !== null && 'isKavrinWebView' in message && message.isKavrinWebView === true;

/** Closes the caller's screen, wherever it lies in the stack. A second call closes no other screen. */
function useCloseScreen() {
  const navigation = useContext(NavigationContext);
  const key = useContext(NavigationRouteContext)?.key;
  return () => {
    const stack = navigation?.getState();
    if (!stack?.routes.some((route) => route.key === key)) return;
    navigation?.dispatch({ ...StackActions.pop(), source: key, target: stack.key });
  };
}

/** Carries out web pages' requests, behind the same gates as menus and links. Other texts go to `onMessageData`. */
export function usePageMessages(onMessageData?: (text: string, origin: string) => void) {
  const { navigateByScreenTypes, openNamedShortcut } = useShortcuts();
  const closeScreen = useCloseScreen();
  const { isStillOnTop, whenOnTop } = useScreenStatus();

  /** Only a touch of the page leads out of the app: no page may open windows by itself. */
  const openShortcut = (id: string, type: NavigationType, consumeTouch: ConsumeTouch, params?: object) => {
    const leadsOut = type === 'webview' && rowOf(OutLink, id)?.openBrowser;
    return leadsOut && !consumeTouch() ? undefined : openNamedShortcut(id, type, params);
  };

  async function openEvent(
    { subtitle, open_browser, url = '', hasHeader, title }: EventParams,
    consumeTouch: ConsumeTouch,
  ) {
    const { shortcutId, navigationType, optionalParams } = stringToTargetType(subtitle) ?? {};
    if (shortcutId && navigationType) return openShortcut(shortcutId, navigationType, consumeTouch, optionalParams);
    // Addresses of other apps go to the page screen, which refuses them.
    if (open_browser && isWebAddress(url)) return consumeTouch() ? links.open(url) : undefined;
    return push('CommonWebView', { uri: url, hasHeader, title });
  }

  function runRequest(message: WebViewBridgeMessage, consumeTouch: ConsumeTouch): unknown {
    switch (message.action) {
      case 'newCar':
        return navigateByScreenTypes('NewCarTab', 'tab');
      case 'event':
        return openEvent(message.params, consumeTouch);
      case 'outLink':
        return openShortcut(message.params.outLinkKey, 'webview', consumeTouch);
      case 'screen':
        return openShortcut(message.params.shortcutKey, 'screen', consumeTouch);
      case 'close':
        return closeScreen();
      case 'share': {
        const { key, url } = message.params;
        return key && url && consumeTouch() ? shareLink(key, url) : undefined;
      }
      default:
        return undefined;
    }
  }

  const handleMessage = async (text: string, origin: string, consumeTouch: ConsumeTouch) => {
    try {
      const message: unknown = JSON.parse(text);
      // A page below other screens must not steer the app.
      if (isRequest(message)) return void (isStillOnTop() && (await runRequest(message, consumeTouch)));
    } catch (error) {
      console.warn('웹 페이지의 메시지를 처리하지 못함:', error);
    }
    // Wait until no other screen covers this one: most screens answer such a text by closing the topmost screen.
    if (await whenOnTop()) onMessageData?.(text, origin);
  };
  return { handleMessage, closeScreen };
}
