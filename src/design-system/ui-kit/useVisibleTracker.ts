import { useRef, useState } from 'react';
import type { LayoutChangeEvent, NativeScrollEvent, NativeSyntheticEvent, View } from 'react-native';

/**
 * Whether at least `threshold` of a block's height is in sight. `isVisible` is `initial` until the first scroll event
 * (one every 16 ms is enough).
 */
export function useVisibleTracker(initial: boolean, threshold = 0.5) {
  const [isVisible, setVisible] = useState(initial);
  /** For callers that need the block's element; this hook does not. */
  const targetRef = useRef<View>(null);
  const block = useRef({ y: 0, height: 0 });
  const lastScroll = useRef<NativeScrollEvent>(undefined);

  const updateVisibility = () => {
    if (!lastScroll.current) return;
    const { contentOffset, layoutMeasurement } = lastScroll.current;
    const { y, height } = block.current;
    const top = contentOffset.y;
    const bottom = top + layoutMeasurement.height;
    const visibleHeight = Math.max(0, Math.min(y + height, bottom) - Math.max(y, top));
    setVisible(height > 0 && visibleHeight / height >= threshold);
  };

  const handleLayout = ({ nativeEvent }: LayoutChangeEvent) => {
    block.current = nativeEvent.layout;
    updateVisibility();
  };
  /**
   * For the `onLayout` of a view around all content above the block, where that content may grow. Browsers report that
   * the block has a new size, but not that it has moved.
   */
  const handleLayoutAbove = ({ nativeEvent }: LayoutChangeEvent) => {
    block.current = { ...block.current, y: nativeEvent.layout.height };
    updateVisibility();
  };
  const handleScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    lastScroll.current = nativeEvent;
    updateVisibility();
  };
  return { isVisible, targetRef, handleLayout, handleLayoutAbove, handleScroll };
}
