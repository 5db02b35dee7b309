import { useLayoutEffect, useRef, useState } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent, ScrollView } from 'react-native';
import { KVStyles } from '@/design-system/scaling';

/** Marks of the way down, on a window of 375 points. */
const FIRST_MARK = 20;
const SECOND_MARK = 440;
/** Windows that are ready below the upper edge of the shown one. */
const AHEAD = 3;

/** How far the shown tab is scrolled. Another one begins at its top. */
export function useExhibitionScroll(tab: number) {
  const scrollRef = useRef<ScrollView>(null);
  const [marks, setMarks] = useState({ isPastFirst: false, isPastSecond: false });
  const [parts, setParts] = useState(0);
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each tab
  useLayoutEffect(() => {
    scrollRef.current?.scrollTo({ y: 0, animated: false });
    setParts(0);
  }, [tab]);
  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { contentOffset, contentSize, layoutMeasurement } = nativeEvent;
    const { y } = contentOffset;
    const factor = KVStyles().windowWidth / 375;
    const [isPastFirst, isPastSecond] = [y > FIRST_MARK * factor, y > SECOND_MARK * factor];
    setMarks((last) =>
      last.isPastFirst === isPastFirst && last.isPastSecond === isPastSecond ? last : { isPastFirst, isPastSecond },
    );
    if (contentSize.height - y < AHEAD * layoutMeasurement.height) setParts((last) => last + 1);
  };
  return {
    ...marks,
    /** Of a long page: one more each time that its end comes near. */
    parts,
    scrollProps: { ref: scrollRef, onScroll },
    toTop: () => scrollRef.current?.scrollTo({ y: 0, animated: true }),
  };
}
