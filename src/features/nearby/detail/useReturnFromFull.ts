import { useRef } from 'react';
import type { GestureResponderEvent, NativeScrollEvent, NativeSyntheticEvent, PointerEvent } from 'react-native';

/** A finger that moves further than this, in points, drags; else it taps. */
const DRAG = 10;

/** For the content of a sheet at full height: calls `lower` when a drag ends and the content is not scrolled. */
export function useReturnFromFull(isFull: boolean, lower: () => void) {
  const scrolled = useRef(0);
  /** Where the touch has begun, in points from the top; undefined if the touch drags the sheet itself. */
  const start = useRef<number>(undefined);
  const end = () => {
    if (isFull && scrolled.current <= 0) lower();
  };
  const begin = (y = 0) => {
    start.current = isFull ? y : undefined;
  };
  const endAt = (y = 0) => {
    if (start.current !== undefined && Math.abs(y - start.current) > DRAG) end();
  };
  return {
    onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
      scrolled.current = nativeEvent.contentOffset.y;
    },
    scrollEventThrottle: 16,
    onScrollEndDrag: end,
    // Browsers report no end of a scroll, and neither do phones when the content is too short to scroll.
    onTouchStart: ({ nativeEvent }: GestureResponderEvent) => begin(nativeEvent.changedTouches[0]?.pageY),
    onTouchEnd: ({ nativeEvent }: GestureResponderEvent) => endAt(nativeEvent.changedTouches[0]?.pageY),
    onPointerDown: ({ nativeEvent }: PointerEvent) => begin(nativeEvent.pageY),
    onPointerUp: ({ nativeEvent }: PointerEvent) => endAt(nativeEvent.pageY),
  };
}
