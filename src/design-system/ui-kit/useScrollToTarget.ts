import { useRef } from 'react';
import type { LayoutChangeEvent, ScrollView } from 'react-native';

/** Scrolls to a block of the page, wherever the layout has put it. */
export function useScrollToTarget() {
  const scrollRef = useRef<ScrollView>(null);
  const top = useRef(0);
  const onLayoutTarget = ({ nativeEvent }: LayoutChangeEvent) => {
    top.current = nativeEvent.layout.y;
  };
  /**
   * For the `onLayout` of a view around everything above the block, on a page that changes: browsers report when
   * something grows, not when it is pushed down.
   */
  const onLayoutAbove = ({ nativeEvent }: LayoutChangeEvent) => {
    top.current = nativeEvent.layout.height;
  };
  const scrollToTarget = (extra = 0) => scrollRef.current?.scrollTo({ y: top.current + extra, animated: true });
  return { scrollRef, onLayoutTarget, onLayoutAbove, scrollToTarget };
}
