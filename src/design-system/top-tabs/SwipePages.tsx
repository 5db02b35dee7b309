import { type ReactNode, useEffect, useLayoutEffect, useReducer, useRef, useState } from 'react';
import { Animated, type NativeScrollEvent, type NativeSyntheticEvent, Platform, View } from 'react-native';
import { useKVStyles } from '../scaling';
import type { TabPosition } from '../TopTabIndicator';

const isWeb = Platform.OS === 'web';
/** The part of a page's width within which the pager counts as at rest. */
const REST = 0.02;

const joined = (known: readonly number[], more: readonly number[]) =>
  more.every((one) => known.includes(one)) ? known : [...known, ...more];

type Props = {
  count: number;
  index: number;
  /** Called when the user has swiped to another page. */
  onIndexChange: (index: number) => unknown;
  /** The tabs above the pages; `position` is for an indicator that follows the finger. */
  renderTabs: (position: TabPosition) => ReactNode;
  renderPage: (index: number) => ReactNode;
};

/** Pages as wide as the window, side by side. Each is drawn when it first comes into sight, and stays. */
export function SwipePages({ count, index, onIndexChange, renderTabs, renderPage }: Props) {
  const { windowWidth } = useKVStyles();
  // `contentOffset` keeps its first value: phones would jump to a new one at once.
  const [start] = useState(() => ({ x: index * windowWidth, y: 0 }));
  const [offset] = useState(() => new Animated.Value(start.x));
  const [seen, see] = useReducer(joined, [index]);
  const pages = useRef<{ scrollTo: (to: { x: number; animated: boolean }) => void }>(null);
  const place = useRef(index);
  /** The page that the pager turns to by itself: pages on the way are neither chosen nor drawn. */
  const wanted = useRef<number>(null);

  // biome-ignore lint/correctness/useExhaustiveDependencies: the other effect turns to another page
  useLayoutEffect(() => {
    pages.current?.scrollTo({ x: index * windowWidth, animated: false });
  }, [windowWidth]);
  useEffect(() => {
    see([index]);
    if (Math.round(place.current) === index) return;
    wanted.current = index;
    pages.current?.scrollTo({ x: index * windowWidth, animated: true });
  }, [index, windowWidth]);

  const follow = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    // Browsers scroll a covered pager back to its start.
    if (nativeEvent.layoutMeasurement.width === 0) return;
    if (isWeb) offset.setValue(nativeEvent.contentOffset.x);
    place.current = nativeEvent.contentOffset.x / windowWidth;
    const nearest = Math.round(place.current);
    const isAtRest = Math.abs(place.current - nearest) < REST;
    if (wanted.current !== null) {
      if (isAtRest && nearest === wanted.current) wanted.current = null;
      return;
    }
    // Almost at rest counts as at rest, or the last points of a turn would have the neighbouring page drawn.
    if (!isAtRest) see([Math.max(0, Math.floor(place.current)), Math.min(count - 1, Math.ceil(place.current))]);
    else if (nearest !== index) onIndexChange(nearest);
  };
  /** The user's finger takes over from a turn. */
  const stopTurn = () => {
    wanted.current = null;
  };

  const position = offset.interpolate({ inputRange: [0, windowWidth], outputRange: [0, 1] });
  const scrolled = [{ nativeEvent: { contentOffset: { x: offset } } }];
  /** On phones the native side moves `offset`, without waiting for JavaScript. */
  const followNatively = () => Animated.event(scrolled, { useNativeDriver: true, listener: follow });
  return (
    <View style={{ flex: 1 }}>
      {renderTabs(position)}
      <Animated.ScrollView
        ref={pages as never}
        horizontal
        pagingEnabled
        bounces={false}
        overScrollMode="never"
        showsHorizontalScrollIndicator={false}
        contentOffset={start}
        scrollEventThrottle={16}
        onTouchStart={stopTurn}
        onScroll={isWeb ? follow : followNatively()}
        style={{ flex: 1 }}
      >
        {Array.from({ length: count }, (_, page) => (
          <View
            // biome-ignore lint/suspicious/noArrayIndexKey: a page is its place
            key={page}
            aria-hidden={page !== index}
            style={[{ width: windowWidth }, isWeb && { flex: 1 }]}
          >
            {seen.includes(page) && renderPage(page)}
          </View>
        ))}
      </Animated.ScrollView>
    </View>
  );
}
