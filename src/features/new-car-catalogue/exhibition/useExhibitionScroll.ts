import { startTransition, useLayoutEffect, useRef, useState } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent, ScrollView } from 'react-native';
import { useKVStyles } from '@/design-system/scaling';

/** Scroll positions in a window 375 points wide at which the page changes. They grow with the window. */
const CONTROLS_APPEAR = 20;
const TABS_TURN_WHITE = 440;
const FILM_IS_HIDDEN = 536;
/**
 * How far ahead the page is rendered, in window heights. While the user is at the top, this leaves out the car that can
 * be turned, which is slow to render.
 */
const RENDER_AHEAD = 2.5;

/**
 * What changes while the selected tab is scrolled; a newly selected tab begins at its top. `totalParts`: the number of
 * parts of a tab that is rendered part by part, else 0.
 */
export function useExhibitionScroll(tab: number, totalParts: number) {
  const { windowWidth, windowHeight } = useKVStyles();
  const scrollRef = useRef<ScrollView>(null);
  /** The last of the positions above that the user has scrolled past, else 0. */
  const [passedPosition, setPassedPosition] = useState(0);
  const [renderedParts, setRenderedParts] = useState(0);
  const scrollY = useRef(0);
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each tab
  useLayoutEffect(() => {
    scrollRef.current?.scrollTo({ y: 0, animated: false });
    setPassedPosition(0);
    setRenderedParts(0);
    scrollY.current = 0;
  }, [tab]);
  /** Renders the next part when the page's end comes near. The page then grows, which calls this again. */
  const renderNextPart = (pageHeight: number) => {
    if (pageHeight - scrollY.current >= RENDER_AHEAD * windowHeight) return;
    startTransition(() => setRenderedParts(Math.min(renderedParts + 1, totalParts)));
  };
  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { y } = nativeEvent.contentOffset;
    const factor = windowWidth / 375;
    const positions = [FILM_IS_HIDDEN, TABS_TURN_WHITE, CONTROLS_APPEAR];
    setPassedPosition(positions.find((position) => y > position * factor) ?? 0);
    scrollY.current = y;
    renderNextPart(nativeEvent.contentSize.height);
  };
  return {
    hasControls: passedPosition >= CONTROLS_APPEAR,
    hasWhiteTabs: passedPosition >= TABS_TURN_WHITE,
    isFilmHidden: passedPosition >= FILM_IS_HIDDEN,
    renderedParts,
    scrollProps: {
      ref: scrollRef,
      onScroll,
      onContentSizeChange: (_: number, height: number) => renderNextPart(height),
    },
    scrollToTop: () => scrollRef.current?.scrollTo({ y: 0, animated: true }),
  };
}
