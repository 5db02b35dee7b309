import { useEffect, useRef, useState } from 'react';
import type { LayoutChangeEvent, NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import { Easing, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { useKVStyles } from '@/design-system/scaling';

const TIMING = { duration: 200, easing: Easing.linear };

/**
 * A panel over the top of a list. It slides away when the list is scrolled down and back when it is scrolled up, and so
 * does the room that the list keeps for it. While `isPaused`, panel and room stay as they are.
 */
export function useSlidingPanel(isPaused: boolean) {
  const [isHidden, setHidden] = useState(false);
  const lastOffset = useRef(0);
  const panelHeight = useRef(0);
  const listHeight = useRef(0);
  /** The panel's height: a guess until it has been measured. */
  const animatedHeight = useSharedValue(useKVStyles().adjustScale(180));
  /** How much of the panel has slid out of sight, from 0 to 1. */
  const hiddenShare = useSharedValue(0);

  useEffect(() => {
    if (!isPaused) hiddenShare.value = withTiming(isHidden ? 1 : 0, TIMING);
  }, [isPaused, isHidden, hiddenShare]);

  const onLayout = ({ nativeEvent }: LayoutChangeEvent) => {
    panelHeight.current = nativeEvent.layout.height;
    animatedHeight.value = withTiming(panelHeight.current, TIMING);
  };
  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { contentOffset, contentSize, layoutMeasurement } = nativeEvent;
    const offset = contentOffset.y;
    const remaining = contentSize.height - layoutMeasurement.height - offset;
    // Beyond its ends the list only bounces.
    if (offset < 0 || remaining < 0) return;
    const isDown = offset > lastOffset.current;
    // Without the panel's room the list must still be long enough to scroll, or nothing could bring the panel back.
    if (isDown && !isHidden && remaining >= panelHeight.current) setHidden(true);
    if (offset < lastOffset.current && isHidden) setHidden(false);
    lastOffset.current = offset;
    listHeight.current = layoutMeasurement.height;
  };
  const onContentSizeChange = (_width: number, contentHeight: number) => {
    if (contentHeight <= listHeight.current) setHidden(false);
  };

  const panelStyle = useAnimatedStyle(() => ({
    transform: [{ translateY: -hiddenShare.value * animatedHeight.value }],
  }));
  const roomStyle = useAnimatedStyle(() => ({ height: (1 - hiddenShare.value) * animatedHeight.value }));
  return { onLayout, onScroll, onContentSizeChange, scrollEventThrottle: 10, panelStyle, roomStyle };
}
