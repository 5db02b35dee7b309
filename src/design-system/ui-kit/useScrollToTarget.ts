import { useRef } from 'react';
import type { LayoutChangeEvent, ScrollView } from 'react-native';

/** Scrolls to a block of the page, wherever the layout has put it. */
export function useScrollToTarget() {
  const scrollRef = useRef<ScrollView>(null);
  const top = useRef(0);
  const onLayoutTarget = ({ nativeEvent }: LayoutChangeEvent) => {
    top.current = nativeEvent.layout.y;
  };
  /** For a page that changes: called with the height of everything above the block, which browsers tell more surely. */
  const onLayoutAbove = ({ nativeEvent }: LayoutChangeEvent) => {
    top.current = nativeEvent.layout.height;
  };
  const scrollToTarget = (extra = 0) => scrollRef.current?.scrollTo({ y: top.current + extra, animated: true });
  return { scrollRef, onLayoutTarget, onLayoutAbove, scrollToTarget };
}
