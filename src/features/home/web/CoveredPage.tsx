import { useEffect, useImperativeHandle, useRef, useState } from 'react';
import { View } from 'react-native';
import { retryAfterOutage } from '@/core/retryAfterOutage';
import { isPage } from '@/platform/address';
import { PageView } from '@/platform/webView';
import type { PageHandle, PageLoaded, PageViewProps } from '@/platform/webView.types';
import { PageCover } from './PageCover';

type Props = Omit<PageViewProps, 'source'> & {
  source: { uri: string };
  /** Off: the data that the page needs are still loading. */
  isReady?: boolean;
  /** On: the page is hidden until its first load has ended. */
  hasLoading?: boolean;
  /** Closes the screen, for a page whose own header would have the button. */
  onLeave?: () => void;
  /** On: a sheet lies over the page's lower part. The cover's message stands above it. */
  isBelowSheet?: boolean;
};

/** Milliseconds after which a page that is still loading counts as failed. If it loads later, it is shown. */
const LOAD_LIMIT = 15_000;

/** `returns`: the page has failed in an outage and will load again by itself. */
type State = { is: 'loading' | 'shown' | 'failed'; returns?: boolean };

/** Only a first page loads again by itself: loading a later one again might send a form a second time. */
const afterLoad = ({ ok, status, canGoBack }: PageLoaded): State =>
  ok ? { is: 'shown' } : { is: 'failed', returns: !canGoBack && (status === 0 || status >= 500) };

/** A web page, covered while it loads and when it has failed. */
export function CoveredPage({
  ref,
  source,
  isReady = true,
  hasLoading = true,
  onLeave,
  isBelowSheet,
  onLoad,
  style,
  ...view
}: Props) {
  const page = useRef<PageHandle>(null);
  const [state, setState] = useState<State>({ is: 'loading' });
  /** Ends a load that takes too long. The screen hears of it too: otherwise its own loading sign would stay. */
  const giveUp = useRef(() => {});
  giveUp.current = () => {
    setState({ is: 'failed' });
    onLoad?.({ url: source.uri, canGoBack: false, status: 0, ok: false });
  };

  useEffect(() => {
    if (state.returns) return retryAfterOutage(() => page.current?.reload());
    if (state.is !== 'loading' || !hasLoading) return undefined;
    const timer = setTimeout(() => giveUp.current(), LOAD_LIMIT);
    return () => clearTimeout(timer);
  }, [state, hasLoading]);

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

  const canOpen = isPage(source.uri);
  const isShown = canOpen && (state.is === 'shown' || (state.is === 'loading' && isReady && !hasLoading));
  return (
    <View style={[{ flex: 1 }, style]}>
      {canOpen && isReady && (
        <PageView
          {...view}
          ref={page}
          source={source}
          onLoad={(loaded) => {
            setState(afterLoad(loaded));
            onLoad?.(loaded);
          }}
          // Hidden by its opacity only: a page needs its real size while it loads.
          style={{ flex: 1, opacity: isShown ? 1 : 0 }}
        />
      )}
      {!isShown && (
        <PageCover
          state={canOpen ? (state.is === 'failed' ? 'failed' : 'loading') : 'refused'}
          onRetry={() => {
            setState({ is: 'loading' });
            page.current?.reload();
          }}
          onLeave={onLeave}
          isBelowSheet={isBelowSheet}
        />
      )}
    </View>
  );
}
