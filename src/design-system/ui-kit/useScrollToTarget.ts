import { useRef } from 'react';
import type { LayoutChangeEvent, ScrollView } from 'react-native';

/** Scrolls to a block of the page, which reports its place through `onLayoutTarget`. */
export function useScrollToTarget() {
  const scrollRef = useRef<ScrollView>(null);
  const top = useRef(0);
  const onLayoutTarget = ({ nativeEvent }: LayoutChangeEvent) => {
    top.current = nativeEvent.layout.y;
  };
  /**
   * In place of `onLayoutTarget` where content above the block may grow: for the `onLayout` of a view around all that
   * content. Browsers report a new size, but not a new place.
   */
  const onLayoutAbove = ({ nativeEvent }: LayoutChangeEvent) => {
    top.current = nativeEvent.layout.height;
  };
  const scrollToTarget = (offset = 0) => scrollRef.current?.scrollTo({ y: top.current + offset, animated: true });
  return { scrollRef, onLayoutTarget, onLayoutAbove, scrollToTarget };
}
