import { useRef, useState } from 'react';
import type { LayoutChangeEvent, NativeScrollEvent, NativeSyntheticEvent, ScrollView } from 'react-native';

/**
 * Tells whether a part of a page lies below what the screen shows, and scrolls down to it. `room`: points that the
 * button for that covers at the lower edge of the page.
 */
export function useWayDown(room: number) {
  const page = useRef<ScrollView>(null);
  const measured = useRef({ offset: 0, height: 0, top: 0 });
  const [isBelow, setIsBelow] = useState(false);
  const measure = (change: Partial<typeof measured.current>) => {
    const { offset, height, top } = Object.assign(measured.current, change);
    setIsBelow(height > 0 && top > offset + height - room);
  };
  return {
    isBelow,
    goDown: () => page.current?.scrollTo({ y: measured.current.top, animated: true }),
    /** Properties of the page's scroll view. */
    scroll: {
      ref: page,
      scrollEventThrottle: 16,
      onLayout: ({ nativeEvent }: LayoutChangeEvent) => measure({ height: nativeEvent.layout.height }),
      onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) =>
        measure({ offset: nativeEvent.contentOffset.y }),
    },
    /** `onLayout` of the part, a direct child of the scroll view. */
    onPartLayout: ({ nativeEvent }: LayoutChangeEvent) => measure({ top: nativeEvent.layout.y }),
  };
}
