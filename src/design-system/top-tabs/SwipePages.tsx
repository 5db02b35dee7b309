import { type ReactNode, useEffect, useLayoutEffect, useReducer, useRef, useState } from 'react';
import { Animated, type NativeScrollEvent, type NativeSyntheticEvent, Platform, View } from 'react-native';
import { useKVStyles } from '../scaling';
import type { TabPosition } from '../TopTabIndicator';

const isWeb = Platform.OS === 'web';
/** The pager counts as at rest when it is no further from a page than this share of the page's width. */
const REST_TOLERANCE = 0.02;

const addPages = (pages: readonly number[], newPages: readonly number[]) =>
  newPages.every((page) => pages.includes(page)) ? pages : [...pages, ...newPages];

type Props = {
  count: number;
  index: number;
  /** Called when the user has swiped to another page. */
  onIndexChange: (index: number) => unknown;
  /** The tabs above the pages; `position` is for an indicator that follows the finger. */
  renderTabs: (position: TabPosition) => ReactNode;
  renderPage: (index: number) => ReactNode;
};

/** Pages as wide as the window, side by side. Each is drawn when it first comes into sight, and then stays. */
export function SwipePages({ count, index, onIndexChange, renderTabs, renderPage }: Props) {
  const { windowWidth } = useKVStyles();
  // `contentOffset` keeps its first value: phones would jump to a new one at once.
  const [initialOffset] = useState(() => ({ x: index * windowWidth, y: 0 }));
  const [offset] = useState(() => new Animated.Value(initialOffset.x));
  const [visitedPages, markVisited] = useReducer(addPages, [index]);
  const pager = useRef<{ scrollTo: (to: { x: number; animated: boolean }) => void }>(null);
  const scrollPosition = useRef(index);
  /** The page that the pager is turning to by itself. Meanwhile the pages in between are neither selected nor drawn. */
  const targetPage = useRef<number>(null);

  // biome-ignore lint/correctness/useExhaustiveDependencies: the other effect turns to another page
  useLayoutEffect(() => {
    pager.current?.scrollTo({ x: index * windowWidth, animated: false });
  }, [windowWidth]);
  useEffect(() => {
    markVisited([index]);
    // On its way to another page, the pager would leave this one.
    if (targetPage.current === null && Math.round(scrollPosition.current) === index) return;
    targetPage.current = index;
    pager.current?.scrollTo({ x: index * windowWidth, animated: true });
  }, [index, windowWidth]);

  const follow = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    // A pager below another screen has no width in browsers, which scroll it back to its start.
    if (nativeEvent.layoutMeasurement.width === 0) return;
    if (isWeb) offset.setValue(nativeEvent.contentOffset.x);
    scrollPosition.current = nativeEvent.contentOffset.x / windowWidth;
    const nearest = Math.round(scrollPosition.current);
    const isAtRest = Math.abs(scrollPosition.current - nearest) < REST_TOLERANCE;
    if (targetPage.current !== null) {
      if (isAtRest && nearest === targetPage.current) targetPage.current = null;
      return;
    }
    // Without the tolerance, the last points of a turn would draw the neighbouring page.
    if (!isAtRest)
      markVisited([
        Math.max(0, Math.floor(scrollPosition.current)),
        Math.min(count - 1, Math.ceil(scrollPosition.current)),
      ]);
    else if (nearest !== index) onIndexChange(nearest);
  };
  /** A touch ends the pager's own turn: the finger moves the pages now. */
  const stopTurn = () => {
    targetPage.current = null;
  };

  const position = offset.interpolate({ inputRange: [0, windowWidth], outputRange: [0, 1] });
  const scrollEvent = [{ nativeEvent: { contentOffset: { x: offset } } }];
  return (
    <View style={{ flex: 1 }}>
      {renderTabs(position)}
      <Animated.ScrollView
        ref={pager as never}
        horizontal
        scrollsToTop={false}
        pagingEnabled
        bounces={false}
        overScrollMode="never"
        showsHorizontalScrollIndicator={false}
        contentOffset={initialOffset}
        scrollEventThrottle={16}
        onTouchStart={stopTurn}
        // On phones the native side moves `offset`, without waiting for JavaScript.
        onScroll={isWeb ? follow : Animated.event(scrollEvent, { useNativeDriver: true, listener: follow })}
        style={{ flex: 1 }}
      >
        {Array.from({ length: count }, (_, page) => (
          <View
            // biome-ignore lint/suspicious/noArrayIndexKey: the pages never change their order
            key={page}
            // Otherwise a turn would end the scrolling that the user has already begun on the new page.
            collapsable={false}
            aria-hidden={page !== index}
            // In browsers the scroll view puts each page into another view, whose height the page must fill.
            style={[{ width: windowWidth }, isWeb && { flex: 1 }]}
          >
            {visitedPages.includes(page) && renderPage(page)}
          </View>
        ))}
      </Animated.ScrollView>
    </View>
  );
}
