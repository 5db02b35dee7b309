import { useRef, useState } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent, ScrollView } from 'react-native';
import { useKVStyles } from '@/design-system/scaling';
import { ANIMATION_TOP_TAB_HEIGHT } from '@/design-system/ui-kit';

/** Where the page has scrolled past its header, in design points. */
const HEADER_END = 565;

/** Which section the reading line below the tabs lies in. `tops`: where each begins, and last where all end. */
export function useBenefitScroll(tops: readonly number[]) {
  const { adjustScale } = useKVStyles();
  const [selected, setSelected] = useState(0);
  const [hasHeader, setHeader] = useState(true);
  const scrollRef = useRef<ScrollView>(null);
  /** The tab that was pressed: what lies on the way to it is not selected in passing. */
  const aim = useRef<number>(undefined);
  return {
    selected,
    hasHeader,
    scrollProps: {
      ref: scrollRef,
      onTouchStart: () => {
        aim.current = undefined;
      },
      onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
        const line = Math.floor(nativeEvent.contentOffset.y + ANIMATION_TOP_TAB_HEIGHT);
        setHeader(line < adjustScale(HEADER_END));
        const section = tops.findLastIndex((top) => Math.floor(top) <= line);
        if (section < 0 || section === tops.length - 1) return;
        if (aim.current !== undefined && aim.current !== section) return;
        aim.current = undefined;
        setSelected(section);
      },
    },
    select: (index: number) => {
      aim.current = index;
      setSelected(index);
      scrollRef.current?.scrollTo({ y: (tops[index] ?? 0) - ANIMATION_TOP_TAB_HEIGHT, animated: true });
    },
  };
}
