import { startTransition, useLayoutEffect, useRef, useState } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent, ScrollView } from 'react-native';
import { KVStyles } from '@/design-system/scaling';

/** Marks of the way down, on a window of 375 points: the last one is where the film is out of sight. */
const MARKS = [20, 440, 536];
/** Windows that are ready below the upper edge of the shown one. */
const AHEAD = 3;

/** How far the shown tab is scrolled. Another one begins at its top. `partCount`: of the page that comes in parts. */
export function useExhibitionScroll(tab: number, partCount: number) {
  const scrollRef = useRef<ScrollView>(null);
  const [passed, setPassed] = useState(0);
  const [parts, setParts] = useState(0);
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each tab
  useLayoutEffect(() => {
    scrollRef.current?.scrollTo({ y: 0, animated: false });
    setPassed(0);
    setParts(0);
  }, [tab]);
  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { contentOffset, contentSize, layoutMeasurement } = nativeEvent;
    const { y } = contentOffset;
    const factor = KVStyles().windowWidth / 375;
    setPassed(MARKS.filter((mark) => y > mark * factor).length);
    if (contentSize.height - y < AHEAD * layoutMeasurement.height) {
      // Drawn between the frames of the movement.
      startTransition(() => setParts((last) => Math.min(last + 1, partCount)));
    }
  };
  return {
    isPastFirst: passed > 0,
    isPastSecond: passed > 1,
    isPastFilm: passed > 2,
    /** Of a long page: one more each time that its end comes near. */
    parts,
    scrollProps: { ref: scrollRef, onScroll },
    toTop: () => scrollRef.current?.scrollTo({ y: 0, animated: true }),
  };
}
