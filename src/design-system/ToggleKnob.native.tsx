import { useEffect, useState } from 'react';
import { Animated, Easing } from 'react-native';
import type { ToggleKnobProps } from './ToggleKnob.types';

export function ToggleKnob({ place, from, style, ...rest }: ToggleKnobProps) {
  const [translateX] = useState(() => new Animated.Value(from));
  useEffect(() => {
    Animated.timing(translateX, {
      toValue: place,
      duration: 200,
      easing: Easing.linear,
      useNativeDriver: true,
    }).start();
  }, [translateX, place]);
  return <Animated.View {...rest} style={[style, { transform: [{ translateX }] }]} />;
}
