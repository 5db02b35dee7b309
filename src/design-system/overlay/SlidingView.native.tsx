import { useEffect, useState } from 'react';
import { Animated } from 'react-native';
import type { SlidingViewProps } from './SlidingView.types';

export function SlidingView({ isShown, distance, duration, style, ...rest }: SlidingViewProps) {
  const [position] = useState(() => new Animated.Value(0));
  useEffect(() => {
    Animated.timing(position, { toValue: isShown ? 1 : 0, duration, useNativeDriver: true }).start();
  }, [isShown, duration, position]);
  const translateY = position.interpolate({ inputRange: [0, 1], outputRange: [distance, 0] });
  return <Animated.View {...rest} style={[style, { transform: [{ translateY }] }]} />;
}
