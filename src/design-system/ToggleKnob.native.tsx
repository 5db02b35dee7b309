import { useEffect, useState } from 'react';
import { Animated, Easing } from 'react-native';
import type { ToggleKnobProps } from './ToggleKnob.types';

export function ToggleKnob({ x, initialX, style, ...rest }: ToggleKnobProps) {
  const [translateX] = useState(() => new Animated.Value(initialX));
  useEffect(() => {
    Animated.timing(translateX, {
      toValue: x,
      duration: 200,
      easing: Easing.linear,
      useNativeDriver: true,
    }).start();
  }, [translateX, x]);
  return <Animated.View {...rest} style={[style, { transform: [{ translateX }] }]} />;
}
