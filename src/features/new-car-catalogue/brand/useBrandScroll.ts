import { useRef, useState } from 'react';
import type { LayoutChangeEvent, NativeScrollEvent, NativeSyntheticEvent, ScrollView } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useKVStyles } from '@/design-system/scaling';
import { useVisibleTracker } from '@/design-system/ui-kit';

/**
 * What the brand's page shows above its content. The category chips stay at the top once they have reached the header.
 * A header's height further on, the header hides while the user scrolls down, and shows again on the way up.
 */
export function useBrandScroll() {
  const { top } = useSafeAreaInsets();
  const { navigationHeaderHeight } = useKVStyles();
  const [isSticky, setSticky] = useState(false);
  const [hasHeader, setHeader] = useState(true);
  const { isVisible: isHeroVisible, targetRef, handleLayout, handleScroll } = useVisibleTracker(true);
  const scrollRef = useRef<ScrollView>(null);
  const chipsTop = useRef(Number.POSITIVE_INFINITY);
  const lastY = useRef(0);
  return {
    isSticky,
    hasHeader,
    isHeroVisible,
    heroProps: { ref: targetRef, onLayout: handleLayout },
    scrollRef,
    /**
     * Measures everything above the chips. The chips' own layout event would not do: browsers report a new height, not
     * a new position.
     */
    onLayoutAbove: ({ nativeEvent }: LayoutChangeEvent) => {
      chipsTop.current = nativeEvent.layout.height;
    },
    onScroll: (event: NativeSyntheticEvent<NativeScrollEvent>) => {
      const { y } = event.nativeEvent.contentOffset;
      /** From the status bar down to the chips. */
      const distanceToChips = chipsTop.current - top - y;
      setSticky(distanceToChips < navigationHeaderHeight);
      // When the page comes to rest, browsers report its last position once more.
      // A phone rounds the position that `scrollToModels` scrolls to: less than 1 point counts as 0.
      if (y !== lastY.current) setHeader(distanceToChips >= 1 || y < lastY.current);
      lastY.current = y;
      handleScroll(event);
    },
    /** Scrolls to the category chips, with the models below them. */
    scrollToModels: () => {
      scrollRef.current?.scrollTo({ y: chipsTop.current - top, animated: true });
      setHeader(false);
    },
    /**
     * For the choice of another category: if the user has scrolled past the first model, scrolls back to it and to the
     * row above it, which shows the number of models and their order.
     */
    scrollToFirstModel: () => {
      const y = chipsTop.current - top - navigationHeaderHeight;
      if (lastY.current > y) scrollRef.current?.scrollTo({ y, animated: false });
    },
  };
}
