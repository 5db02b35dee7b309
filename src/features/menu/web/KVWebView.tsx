import { useAtomValue } from 'jotai';
import { type ComponentProps, useEffect, useMemo, useReducer } from 'react';
import { USER_ACCESS_TOKEN } from '@/core/atoms';
import { CoveredPage } from './CoveredPage';
import { BIND_BACK_BUTTON, beforeScript, HIDE_HEADER, isTrustedPage } from './pageScripts';
import { usePageMessages } from './usePageMessages';
import { usePageUser } from './usePageUser';

/**
 * `scriptBeforeLoad` runs in addition to the component's own one, `scriptAfterLoad` in place of the component's own one:
 * with `scriptAfterLoad={undefined}` none runs after the load. With `onMessage` the screen reads all messages itself.
 */
type KVWebViewProps = Omit<
  ComponentProps<typeof CoveredPage>,
  'source' | 'canSwipeBack' | 'title' | 'isReady' | 'onLeave'
> & {
  uri: string;
  /**
   * True: the page keeps its own header, whose back button closes the screen. False: the app draws the header. The
   * parameter `hasHeader` of the route `CommonWebView` means the opposite.
   */
  hasHeader?: boolean;
  /** Swipes step through the page's history. */
  allowsBackForwardNavigationGestures?: boolean;
  /** Gets each text that is no request to the app, with the origin of the page that posted it. */
  onMessageData?: (text: string, origin: string) => void;
  /** After every load, failed ones included. */
  onLoadEnd?: () => void;
  onCanGoBackStateChanged?: (canGoBack: boolean) => void;
  /** Read out by screen readers. */
  title?: string;
};

/**
 * Milliseconds for which one of our own pages waits for the user's data: the page reads them only once, as it loads,
 * and without them a car owner would count as a user without a car.
 */
const USER_DATA_TIMEOUT = 4000;
/** For pages with `onMessage`, such as the chauffeur's map: they also work without the user's data. */
const SHORT_TIMEOUT = 1000;

/** Turns true with `isReady`, at the latest after `timeout` milliseconds, and then stays true. */
function useReadyOrTimeout(isReady: boolean, timeout: number) {
  const [hasWaited, stopWaiting] = useReducer(() => true, isReady);
  useEffect(() => {
    if (isReady) return stopWaiting();
    const timer = setTimeout(stopWaiting, timeout);
    return () => clearTimeout(timer);
  }, [isReady, timeout]);
  return hasWaited;
}

/**
 * A web page as a part of the app: every page can call the app's functions (`pageScripts`), and our own pages get the
 * user's data. They read the data only as they load: when the user signs in again, a page that needs them starts again.
 */
export function KVWebView(props: KVWebViewProps) {
  const accessToken = useAtomValue(USER_ACCESS_TOKEN);
  const needsUserData = isTrustedPage(props.uri) && !props.onMessage;
  return <Page key={needsUserData ? accessToken : undefined} {...props} />;
}

function Page(props: KVWebViewProps) {
  const {
    uri,
    hasHeader = false,
    title = '웹 페이지',
    scriptBeforeLoad,
    onMessageData,
    onLoadEnd,
    onCanGoBackStateChanged,
    onLoad,
    onNavigate,
    allowsBackForwardNavigationGestures = true,
    ...view
  } = props;
  const { user, isComplete } = usePageUser();
  const { handleMessage, closeScreen } = usePageMessages(onMessageData);
  const script = useMemo(() => beforeScript(user, scriptBeforeLoad), [user, scriptBeforeLoad]);
  const isReady = useReadyOrTimeout(
    isComplete || !isTrustedPage(uri),
    view.onMessage ? SHORT_TIMEOUT : USER_DATA_TIMEOUT,
  );
  return (
    <CoveredPage
      scriptAfterLoad={hasHeader ? BIND_BACK_BUTTON : HIDE_HEADER}
      onMessage={handleMessage}
      {...view}
      source={{ uri }}
      isReady={isReady}
      scriptBeforeLoad={script}
      canSwipeBack={allowsBackForwardNavigationGestures}
      title={title}
      onLoad={(page) => {
        onLoad?.(page);
        onLoadEnd?.();
      }}
      onNavigate={(location) => {
        onCanGoBackStateChanged?.(location.canGoBack);
        onNavigate?.(location);
      }}
      onLeave={hasHeader ? closeScreen : undefined}
    />
  );
}
