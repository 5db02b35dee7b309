import { useRef } from 'react';
import type { GestureResponderEvent, NativeScrollEvent, NativeSyntheticEvent } from 'react-native';

/** Points that a finger moves in more than a tap. */
const DRAG = 10;

/** For the content of a sheet at full height: `lower` is called after a drag that has left it at its top. */
export function useReturnFromFull(isFull: boolean, lower: () => void) {
  const top = useRef(0);
  const start = useRef(0);
  const end = () => {
    if (isFull && top.current <= 0) lower();
  };
  return {
    onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
      top.current = nativeEvent.contentOffset.y;
    },
    scrollEventThrottle: 16,
    onScrollEndDrag: end,
    // Browsers, and phones where there is nothing to scroll, tell of the finger alone.
    onTouchStart: ({ nativeEvent }: GestureResponderEvent) => {
      start.current = nativeEvent.pageY;
    },
    onTouchEnd: ({ nativeEvent }: GestureResponderEvent) => {
      if (Math.abs(nativeEvent.pageY - start.current) > DRAG) end();
    },
  };
}
