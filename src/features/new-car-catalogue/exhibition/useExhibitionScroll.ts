import { startTransition, useLayoutEffect, useRef, useState } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent, ScrollView } from 'react-native';
import { useKVStyles } from '@/design-system/scaling';

/** Marks of the way down, on a window of 375 points: the last one is where the film is out of sight. */
const MARKS = [20, 440, 536];
/** Windows that are ready below the upper edge of the shown one. At the top that ends before the car to turn. */
const AHEAD = 2.5;

/** How far the shown tab is scrolled. Another one begins at its top. `partCount`: of the page that comes in parts. */
export function useExhibitionScroll(tab: number, partCount: number) {
  const { windowWidth, windowHeight } = useKVStyles();
  const scrollRef = useRef<ScrollView>(null);
  const [passed, setPassed] = useState(0);
  const [parts, setParts] = useState(0);
  const top = useRef(0);
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each tab
  useLayoutEffect(() => {
    scrollRef.current?.scrollTo({ y: 0, animated: false });
    setPassed(0);
    setParts(0);
    top.current = 0;
  }, [tab]);
  /** Draws the next part between the frames of a movement. The page, which has grown by it, then asks for one more. */
  const addPart = (pageHeight: number) => {
    if (pageHeight - top.current >= AHEAD * windowHeight) return;
    startTransition(() => setParts(Math.min(parts + 1, partCount)));
  };
  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { y } = nativeEvent.contentOffset;
    const factor = windowWidth / 375;
    setPassed(MARKS.filter((mark) => y > mark * factor).length);
    top.current = y;
    addPart(nativeEvent.contentSize.height);
  };
  return {
    isPastFirst: passed > 0,
    isPastSecond: passed > 1,
    isPastFilm: passed > 2,
    /** Of a long page: one more each time that its end comes near. */
    parts,
    scrollProps: {
      ref: scrollRef,
      onScroll,
      onContentSizeChange: (_: number, height: number) => addPart(height),
    },
    toTop: () => scrollRef.current?.scrollTo({ y: 0, animated: true }),
  };
}
