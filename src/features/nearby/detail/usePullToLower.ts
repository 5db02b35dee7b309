import { useRef } from 'react';
import type { GestureResponderEvent, NativeScrollEvent, NativeSyntheticEvent, PointerEvent } from 'react-native';

/** A touch that moves further than this, in points, is a drag; a shorter one is a tap. */
const DRAG_THRESHOLD = 10;

/** In points from the upper left corner of the screen. */
type Point = { pageX: number; pageY: number };

/**
 * The props for the scroll view in a sheet. At full height, a drag that ends while the content stands at its top calls
 * `lower`. If the content is too short to scroll, a drag up does so too.
 */
export function usePullToLower(isFull: boolean, lower: () => void) {
  const scrollOffset = useRef(0);
  /** Undefined if the touch drags the sheet itself. */
  const touchStart = useRef<Point>(undefined);
  const lowerAtTop = () => {
    if (isFull && scrollOffset.current <= 0) lower();
  };
  const startTouch = (point?: Point) => {
    touchStart.current = isFull ? point : undefined;
  };
  const endTouch = (point?: Point) => {
    if (!touchStart.current || !point) return;
    const dx = Math.abs(point.pageX - touchStart.current.pageX);
    const dy = Math.abs(point.pageY - touchStart.current.pageY);
    // A swipe through a row of chargers also moves a little up or down.
    if (dy > Math.max(DRAG_THRESHOLD, dx)) lowerAtTop();
  };
  return {
    onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
      scrollOffset.current = nativeEvent.contentOffset.y;
    },
    scrollEventThrottle: 16,
    onScrollEndDrag: lowerAtTop,
    // Browsers do not call `onScrollEndDrag`, and neither do phones when the content is too short to scroll.
    onTouchStart: ({ nativeEvent }: GestureResponderEvent) => startTouch(nativeEvent.changedTouches[0]),
    onTouchEnd: ({ nativeEvent }: GestureResponderEvent) => endTouch(nativeEvent.changedTouches[0]),
    onPointerDown: ({ nativeEvent }: PointerEvent) => startTouch(nativeEvent),
    onPointerUp: ({ nativeEvent }: PointerEvent) => endTouch(nativeEvent),
  };
}
