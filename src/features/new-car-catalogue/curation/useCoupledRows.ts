import { useRef } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent, ScrollView } from 'react-native';
import { useKVStyles } from '@/design-system/scaling';

const row = () => ({ view: null as ScrollView | null, width: 0, isDriving: false });
type Row = ReturnType<typeof row>;

/** How far a row of one width has to go for both to be equally near their ends. */
function followedOffset(x: number, driverWidth: number, followerWidth: number, windowWidth: number) {
  const way = driverWidth - windowWidth;
  return way > 0 ? (x / way) * (followerWidth - windowWidth) : 0;
}

/** Two rows of different widths that scroll as one. The one under the finger drives; what it moves does not drive back. */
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
      if (follower.isDriving) return;
      driver.isDriving = true;
      const x = followedOffset(nativeEvent.contentOffset.x, driver.width, follower.width, windowWidth);
      follower.view?.scrollTo({ x, animated: false });
      setTimeout(() => {
        driver.isDriving = false;
      }, 0);
    },
  });
  const [first, second] = rows;
  return [propsOf(first, second), propsOf(second, first)] as const;
}
