import { useRef, useState } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent, ScrollView } from 'react-native';
import { useKVStyles } from '@/design-system/scaling';
import { ANIMATION_TOP_TAB_HEIGHT } from '@/design-system/ui-kit';

/**
 * The header lies over the first picture. It is hidden shortly before the tabs below that picture reach the top of the
 * window: when the page has been scrolled by this distance less the tabs' height. For a window 375 points wide; it grows
 * with the pictures.
 */
const HEADER_END = 565;

/**
 * Selects the tab of the section that lies right below the tabs. `tops`: where each section begins, then where the last
 * one ends.
 */
export function useBenefitScroll(tops: readonly number[]) {
  const { windowWidth } = useKVStyles();
  const [selectedIndex, setSelectedIndex] = useState(0);
  const [hasHeader, setHeader] = useState(true);
  const scrollRef = useRef<ScrollView>(null);
  /** The pressed tab, while the page scrolls to it: tabs on the way are not selected. */
  const targetTab = useRef<number>(undefined);
  return {
    selectedIndex,
    hasHeader,
    scrollProps: {
      ref: scrollRef,
      onTouchStart: () => {
        targetTab.current = undefined;
      },
      onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
        // The tabs' height is not scaled, here and in `selectTab`: a few points make no difference.
        const belowTabs = Math.floor(nativeEvent.contentOffset.y + ANIMATION_TOP_TAB_HEIGHT);
        setHeader(belowTabs < (windowWidth * HEADER_END) / 375);
        const section = tops.findLastIndex((top) => Math.floor(top) <= belowTabs);
        if (section < 0 || section === tops.length - 1) return;
        if (targetTab.current !== undefined && targetTab.current !== section) return;
        targetTab.current = undefined;
        setSelectedIndex(section);
      },
    },
    selectTab: (index: number) => {
      targetTab.current = index;
      setSelectedIndex(index);
      scrollRef.current?.scrollTo({ y: (tops[index] ?? 0) - ANIMATION_TOP_TAB_HEIGHT, animated: true });
    },
  };
}
