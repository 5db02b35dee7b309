import { useRef, useState } from 'react';
import type { LayoutChangeEvent, NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import { useKVStyles } from '@/design-system/scaling';

/** Design points below the window's top at which the white part counts as having arrived there. */
const NEAR = 28;

/** What the header and the status bar follow. Both change rarely: scrolling alone draws nothing anew. */
export function useHomeScroll() {
  const { adjustScale } = useKVStyles();
  const [isScrolled, setScrolled] = useState(false);
  const [isContentAtTop, setContentAtTop] = useState(false);
  const contentTop = useRef(0);
  return {
    isScrolled,
    isContentAtTop,
    /** Of the black part above it: browsers tell when something grows, not when it is pushed down. */
    onLayoutAbove: ({ nativeEvent }: LayoutChangeEvent) => {
      contentTop.current = nativeEvent.layout.height;
    },
    onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
      const { y } = nativeEvent.contentOffset;
      setScrolled(y > 0);
      setContentAtTop(y > contentTop.current - adjustScale(NEAR));
    },
  };
}
