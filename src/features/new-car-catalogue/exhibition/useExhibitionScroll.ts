import { startTransition, useLayoutEffect, useRef, useState } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent, ScrollView } from 'react-native';
import { useKVStyles } from '@/design-system/scaling';

/** Scroll positions in a window 375 points wide: the controls appear, the tabs turn white, the film is out of sight. */
const MARKS = [20, 440, 536];
/**
 * How far ahead the page is rendered, in window heights. At the top this ends before the car that can be turned, which
 * is heavy.
 */
const AHEAD = 2.5;

/**
 * How far the selected tab is scrolled; a newly selected tab begins at its top. `partCount`: number of parts of the
 * page that is rendered in parts.
 */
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
  /** Renders the next part when the page's end comes near. The grown page then calls this again. */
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
    /** How many parts of the long page are rendered. */
    parts,
    scrollProps: {
      ref: scrollRef,
      onScroll,
      onContentSizeChange: (_: number, height: number) => addPart(height),
    },
    toTop: () => scrollRef.current?.scrollTo({ y: 0, animated: true }),
  };
}
