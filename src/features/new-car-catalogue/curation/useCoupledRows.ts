import { useRef } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent, ScrollView } from 'react-native';
import { useKVStyles } from '@/design-system/scaling';

/**
 * Milliseconds without a scroll event after which a row stops driving. Phones report the follower's scrolling some frames
 * late: it would pull the driver back under the finger.
 */
const REST = 100;

const row = () => ({
  view: null as ScrollView | null,
  width: 0,
  isDriving: false,
  rest: undefined as ReturnType<typeof setTimeout> | undefined,
});
type Row = ReturnType<typeof row>;

/** The follower's scroll position at which both rows are equally near their ends. */
function followedOffset(x: number, driverWidth: number, followerWidth: number, windowWidth: number) {
  const range = driverWidth - windowWidth;
  return range > 0 ? (x / range) * (followerWidth - windowWidth) : 0;
}

/** Couples two rows of different widths: the row under the finger also scrolls the other one. */
export function useCoupledRows() {
  const { windowWidth } = useKVStyles();
  const rows = useRef([row(), row()] as const).current;
  const propsOf = (driver: Row, follower: Row) => ({
    ref: (view: ScrollView | null) => {
      driver.view = view;
    },
    onContentSizeChange: (width: number) => {
      driver.width = width;
    },
    onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
      // The other row has caused this scrolling.
      if (follower.isDriving) return;
      driver.isDriving = true;
      const x = followedOffset(nativeEvent.contentOffset.x, driver.width, follower.width, windowWidth);
      follower.view?.scrollTo({ x, animated: false });
      clearTimeout(driver.rest);
      driver.rest = setTimeout(() => {
        driver.isDriving = false;
      }, REST);
    },
  });
  const [first, second] = rows;
  return [propsOf(first, second), propsOf(second, first)] as const;
}
