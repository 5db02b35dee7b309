import { useRef } from 'react';
import type { GestureResponderEvent, NativeScrollEvent, NativeSyntheticEvent, PointerEvent } from 'react-native';

/** Points that a finger moves in more than a tap. */
const DRAG = 10;

/** For the content of a sheet at full height: `lower` is called after a drag that has left it at its top. */
export function useReturnFromFull(isFull: boolean, lower: () => void) {
  const top = useRef(0);
  /** Where a drag has begun; nothing while the sheet itself is dragged. */
  const start = useRef<number>(undefined);
  const end = () => {
    if (isFull && top.current <= 0) lower();
  };
  const begin = (y = 0) => {
    start.current = isFull ? y : undefined;
  };
  const endAt = (y = 0) => {
    if (start.current !== undefined && Math.abs(y - start.current) > DRAG) end();
  };
  return {
    onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
      top.current = nativeEvent.contentOffset.y;
    },
    scrollEventThrottle: 16,
    onScrollEndDrag: end,
    // Browsers tell of finger and mouse alone, and so do phones where there is nothing to scroll.
    onTouchStart: ({ nativeEvent }: GestureResponderEvent) => begin(nativeEvent.changedTouches[0]?.pageY),
    onTouchEnd: ({ nativeEvent }: GestureResponderEvent) => endAt(nativeEvent.changedTouches[0]?.pageY),
    onPointerDown: ({ nativeEvent }: PointerEvent) => begin(nativeEvent.pageY),
    onPointerUp: ({ nativeEvent }: PointerEvent) => endAt(nativeEvent.pageY),
  };
}
