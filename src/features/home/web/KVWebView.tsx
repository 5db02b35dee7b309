import { useAtomValue } from 'jotai';
import { type ComponentProps, useEffect, useMemo, useReducer } from 'react';
import { USER_ACCESS_TOKEN } from '@/core/atoms';
import { CoveredPage } from './CoveredPage';
import { BIND_BACK_BUTTON, beforeScript, HIDE_HEADER, isTrustedPage } from './pageScripts';
import { usePageMessages } from './usePageMessages';
import { usePageUser } from './usePageUser';

/**
 * `before` runs in addition to the component's own script. The other two replace the component's own: with `onMessage`
 * the screen reads all messages itself, and `after` runs once the page has loaded; `after={undefined}` runs nothing.
 */
type KVWebViewProps = Omit<
  ComponentProps<typeof CoveredPage>,
  'source' | 'swipeBack' | 'title' | 'isReady' | 'onLeave'
> & {
  uri: string;
  /** On: the page's own header stays, and its back button closes the screen. Off: it is hidden; the app draws one. */
  hasHeader?: boolean;
  /** Swipes step through the page's history. */
  allowsBackForwardNavigationGestures?: boolean;
  /** Gets each text that is no request to the app, with the address of the page that posted it. */
  onMessageData?: (text: string, url: string) => void;
  /** After every load, failed ones included. */
  onLoadEnd?: () => void;
  onCanGoBackStateChanged?: (canGoBack: boolean) => void;
  /** Read out by screen readers. */
  title?: string;
};

/**
 * Milliseconds for which one of our own pages waits for the user's data: the page reads them only once, as it loads,
 * and without them a car owner would count as a user without a car. The short limit holds where the screen reads all
 * messages itself.
 */
const USER_LIMIT = 4000;
const SHORT_LIMIT = 1000;

/** True when `isReady` is, and in any case after `limit` milliseconds. */
function useRelease(isReady: boolean, limit: number) {
  const [isReleased, release] = useReducer(() => true, isReady);
  useEffect(() => {
    if (isReady) return release();
    const timer = setTimeout(release, limit);
    return () => clearTimeout(timer);
  }, [isReady, limit]);
  return isReleased;
}

/**
 * A web page as a part of the app: it knows the app's functions and, if it is ours, the user. Our pages read the user's
 * data only as they load: when the user signs in again after the session has run out, the open page starts again.
 */
export function KVWebView(props: KVWebViewProps) {
  const accessToken = useAtomValue(USER_ACCESS_TOKEN);
  const readsUser = isTrustedPage(props.uri) && !props.onMessage;
  return <Page key={readsUser ? accessToken : undefined} {...props} />;
}

function Page(props: KVWebViewProps) {
  const {
    uri,
    hasHeader = false,
    title = '웹 페이지',
    before,
    onMessageData,
    onLoadEnd,
    onCanGoBackStateChanged,
    onLoad,
    onMove,
    allowsBackForwardNavigationGestures = true,
    ...view
  } = props;
  const { user, isComplete } = usePageUser();
  const { take, leave } = usePageMessages(onMessageData);
  const script = useMemo(() => beforeScript(user, before), [user, before]);
  const isReady = useRelease(isComplete || !isTrustedPage(uri), view.onMessage ? SHORT_LIMIT : USER_LIMIT);
  return (
    <CoveredPage
      after={hasHeader ? BIND_BACK_BUTTON : HIDE_HEADER}
      onMessage={take}
      {...view}
      source={{ uri }}
      isReady={isReady}
      before={script}
      swipeBack={allowsBackForwardNavigationGestures}
      title={title}
      onLoad={(loaded) => {
        onLoad?.(loaded);
        onLoadEnd?.();
      }}
      onMove={(moved) => {
        onCanGoBackStateChanged?.(moved.canGoBack);
        onMove?.(moved);
      }}
      onLeave={hasHeader ? leave : undefined}
    />
  );
}
