import { useEffect, useImperativeHandle, useMemo, useReducer, useRef, useState } from 'react';
import { View } from 'react-native';
import { isPage } from '@/platform/address';
import { PageView } from '@/platform/webView';
import type { PageHandle, PageViewProps } from '@/platform/webView.types';
import { PageCover } from './PageCover';
import { BIND_BACK_BUTTON, beforeScript, HIDE_HEADER, isTrustedPage } from './pageScripts';
import { usePageMessages } from './usePageMessages';
import { usePageUser } from './usePageUser';

/**
 * `before` is added to the component's own script. `onMessage` takes its place as the reader of all messages, and
 * `after`, even when it is undefined, that of the script that follows the load.
 */
type KVWebViewProps = Omit<PageViewProps, 'source' | 'swipeBack' | 'title'> & {
  uri: string;
  /** On: the page keeps its own header, whose back button closes the screen. Off: it goes, the app draws one. */
  hasHeader?: boolean;
  /** On: the page shows when its first load has ended. */
  hasLoading?: boolean;
  /** A sheet lies over the page's lower part: what stands in for the page keeps above it. */
  isBelowSheet?: boolean;
  /** Swipes step through the page's history. */
  allowsBackForwardNavigationGestures?: boolean;
  /** Texts that are no request to the app, and the address of the page that posted them. */
  onMessageData?: (text: string, url: string) => void;
  /** After every load, failed ones included. */
  onLoadEnd?: () => void;
  onCanGoBackStateChanged?: (canGoBack: boolean) => void;
  /** Read out by screen readers. */
  title?: string;
};

/** A page reads its user's data once, as it loads: our own wait for them, in milliseconds at most. */
const USER_LIMIT = 1000;

function useRelease(isReady: boolean) {
  const [isReleased, release] = useReducer(() => true, isReady);
  useEffect(() => {
    if (isReady) return release();
    const timer = setTimeout(release, USER_LIMIT);
    return () => clearTimeout(timer);
  }, [isReady]);
  return isReleased;
}

/** Milliseconds after which a page that has not come counts as failed. Should it come after all, it shows. */
const LOAD_LIMIT = 15_000;

function usePageState(hasLoading: boolean) {
  const [state, setState] = useState<'loading' | 'shown' | 'failed'>('loading');
  useEffect(() => {
    if (state !== 'loading' || !hasLoading) return undefined;
    const timer = setTimeout(setState, LOAD_LIMIT, 'failed');
    return () => clearTimeout(timer);
  }, [state, hasLoading]);
  return [state, setState] as const;
}

/** A web page as a part of the app: it knows the app's functions and, if it is ours, the user. */
export function KVWebView(props: KVWebViewProps) {
  const { ref, uri, hasHeader = false, hasLoading = true, title = '웹 페이지', style, before, ...rest } = props;
  const { onMessageData, onLoadEnd, onCanGoBackStateChanged, onLoad, onMove, isBelowSheet, ...others } = rest;
  const { allowsBackForwardNavigationGestures: swipeBack = true, ...view } = others;
  const { user, isComplete } = usePageUser();
  const { take, leave } = usePageMessages(onMessageData);
  const script = useMemo(() => beforeScript(user, before), [user, before]);
  const isReleased = useRelease(isComplete || !isTrustedPage(uri));
  const page = useRef<PageHandle>(null);
  const [state, setState] = usePageState(hasLoading);

  useImperativeHandle(
    ref,
    () => ({
      post: (text) => page.current?.post(text),
      run: (text) => page.current?.run(text),
      back: () => page.current?.back(),
      reload: () => page.current?.reload(),
    }),
    [],
  );

  const retry = () => {
    setState('loading');
    page.current?.reload();
  };
  const isShown = isPage(uri) && (state === 'shown' || (state === 'loading' && !hasLoading));
  return (
    <View style={[{ flex: 1 }, style]}>
      {isPage(uri) && isReleased && (
        <PageView
          after={hasHeader ? BIND_BACK_BUTTON : HIDE_HEADER}
          onMessage={take}
          {...view}
          ref={page}
          source={{ uri }}
          before={script}
          swipeBack={swipeBack}
          title={title}
          onLoad={(loaded) => {
            setState(loaded.isBlank ? 'failed' : 'shown');
            onLoad?.(loaded);
            onLoadEnd?.();
          }}
          onMove={(moved) => {
            onCanGoBackStateChanged?.(moved.canGoBack);
            onMove?.(moved);
          }}
          // Laid out while it is hidden: a page measures itself as it loads.
          style={{ flex: 1, opacity: isShown ? 1 : 0 }}
        />
      )}
      {!isShown && (
        <PageCover
          state={isPage(uri) ? (state === 'failed' ? 'failed' : 'loading') : 'refused'}
          onRetry={retry}
          onLeave={hasHeader ? leave : undefined}
          isBelowSheet={isBelowSheet}
        />
      )}
    </View>
  );
}
