import { createContext, useRef, useState } from 'react';
import type { LayoutChangeEvent, NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import { useKVStyles } from '@/design-system/scaling';

/** How far below the top of the screen the white part may begin and still count as at the top, in design points. */
const TOP_MARGIN = 28;

/** Whether the black part with the banners is scrolled away. The sections on it are not drawn again with the page. */
export const IsTopScrolledAway = createContext(false);

/** Two flags for the header and the status bar. They change rarely, so scrolling alone renders nothing. */
export function useHomeScroll() {
  const { adjustScale } = useKVStyles();
  const [isScrolled, setScrolled] = useState(false);
  const [isContentAtTop, setContentAtTop] = useState(false);
  const contentTop = useRef(0);
  return {
    isScrolled,
    isContentAtTop,
    /**
     * Measures the black part above the white one. The white part's own layout event would not do: browsers report a
     * new height, not a new position.
     */
    onLayoutAbove: ({ nativeEvent }: LayoutChangeEvent) => {
      contentTop.current = nativeEvent.layout.height;
    },
    onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
      const { y } = nativeEvent.contentOffset;
      setScrolled(y > 0);
      setContentAtTop(y > contentTop.current - adjustScale(TOP_MARGIN));
    },
  };
}
