import { useRef } from 'react';
import type { GestureResponderEvent, NativeScrollEvent, NativeSyntheticEvent, PointerEvent } from 'react-native';

/** A touch that moves further than this, in points, is a drag; a shorter one is a tap. */
const DRAG_THRESHOLD = 10;

/**
 * The props for the scroll view in a sheet. At full height, a drag that ends while the content stands at its top calls
 * `lower`.
 */
export function usePullToLower(isFull: boolean, lower: () => void) {
  const scrollOffset = useRef(0);
  /** In points from the top of the screen; undefined if the touch drags the sheet itself. */
  const touchStartY = useRef<number>(undefined);
  const lowerAtTop = () => {
    if (isFull && scrollOffset.current <= 0) lower();
  };
  const startTouch = (y = 0) => {
    touchStartY.current = isFull ? y : undefined;
  };
  const endTouch = (y = 0) => {
    if (touchStartY.current !== undefined && Math.abs(y - touchStartY.current) > DRAG_THRESHOLD) lowerAtTop();
  };
  return {
    onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
      scrollOffset.current = nativeEvent.contentOffset.y;
    },
    scrollEventThrottle: 16,
    onScrollEndDrag: lowerAtTop,
    // Browsers do not call `onScrollEndDrag`, and neither do phones when the content is too short to scroll.
    onTouchStart: ({ nativeEvent }: GestureResponderEvent) => startTouch(nativeEvent.changedTouches[0]?.pageY),
    onTouchEnd: ({ nativeEvent }: GestureResponderEvent) => endTouch(nativeEvent.changedTouches[0]?.pageY),
    onPointerDown: ({ nativeEvent }: PointerEvent) => startTouch(nativeEvent.pageY),
    onPointerUp: ({ nativeEvent }: PointerEvent) => endTouch(nativeEvent.pageY),
  };
}
