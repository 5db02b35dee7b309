import { useEffect, useRef, useState } from 'react';
import type { LayoutChangeEvent, NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import { Easing, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { useKVStyles } from '@/design-system/scaling';

const MOVE = { duration: 200, easing: Easing.linear };

/**
 * A panel over the top of a list. It slides away when the list is scrolled down and back when it is scrolled up, and so
 * does the room that the list keeps for it. `isHeld`: nothing moves.
 */
export function useSlidingPanel(isHeld: boolean) {
  const [isAway, setAway] = useState(false);
  const lastOffset = useRef(0);
  const measured = useRef(0);
  const visible = useRef(0);
  const height = useSharedValue(useKVStyles().adjustScale(180));
  /** The panel's place: 0 over the list, 1 out of sight. */
  const away = useSharedValue(0);

  useEffect(() => {
    if (!isHeld) away.value = withTiming(isAway ? 1 : 0, MOVE);
  }, [isHeld, isAway, away]);

  const onLayout = ({ nativeEvent }: LayoutChangeEvent) => {
    measured.current = nativeEvent.layout.height;
    height.value = withTiming(measured.current, MOVE);
  };
  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { contentOffset, contentSize, layoutMeasurement } = nativeEvent;
    const offset = contentOffset.y;
    const below = contentSize.height - layoutMeasurement.height - offset;
    // Beyond its ends the list only bounces.
    if (offset < 0 || below < 0) return;
    const isDown = offset > lastOffset.current;
    // Without the panel's room the list must still be long enough to scroll, or nothing could bring the panel back.
    if (isDown && !isAway && below >= measured.current) setAway(true);
    if (offset < lastOffset.current && isAway) setAway(false);
    lastOffset.current = offset;
    visible.current = layoutMeasurement.height;
  };
  const onContentSizeChange = (_width: number, contentHeight: number) => {
    if (contentHeight <= visible.current) setAway(false);
  };

  const panelStyle = useAnimatedStyle(() => ({ transform: [{ translateY: -away.value * height.value }] }));
  const roomStyle = useAnimatedStyle(() => ({ height: (1 - away.value) * height.value }));
  return { onLayout, onScroll, onContentSizeChange, scrollEventThrottle: 10, panelStyle, roomStyle };
}
