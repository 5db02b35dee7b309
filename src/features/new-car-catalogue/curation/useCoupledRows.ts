import { useRef } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent, ScrollView } from 'react-native';
import { useKVStyles } from '@/design-system/scaling';

/**
 * Milliseconds without a scroll event after which a row stops driving. The driver is the row that the user scrolls, and
 * the other row follows it. Phones report the follower's scrolling some
 * frames late: with a shorter time the follower would pull the driver back under the finger.
 */
const IDLE_TIMEOUT = 100;

const newRow = () => ({
  view: null as ScrollView | null,
  width: 0,
  isDriving: false,
  idleTimer: undefined as ReturnType<typeof setTimeout> | undefined,
});
type Row = ReturnType<typeof newRow>;

/** The follower's scroll position at which both rows are equally near their ends. */
function followerOffset(x: number, driverWidth: number, followerWidth: number, windowWidth: number) {
  const range = driverWidth - windowWidth;
  return range > 0 ? (x / range) * (followerWidth - windowWidth) : 0;
}

/** Couples two rows of different widths: the row under the finger also scrolls the other one. */
export function useCoupledRows() {
  const { windowWidth } = useKVStyles();
  const rows = useRef([newRow(), newRow()] as const).current;
  const propsOf = (row: Row, otherRow: Row) => ({
    ref: (view: ScrollView | null) => {
      row.view = view;
    },
    onContentSizeChange: (width: number) => {
      row.width = width;
    },
    onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
      // This event comes from `scrollTo` below, called by the other row.
      if (otherRow.isDriving) return;
      row.isDriving = true;
      const x = followerOffset(nativeEvent.contentOffset.x, row.width, otherRow.width, windowWidth);
      otherRow.view?.scrollTo({ x, animated: false });
      clearTimeout(row.idleTimer);
      row.idleTimer = setTimeout(() => {
        row.isDriving = false;
      }, IDLE_TIMEOUT);
    },
  });
  const [upper, lower] = rows;
  return [propsOf(upper, lower), propsOf(lower, upper)] as const;
}
