import { useEffect, useState } from 'react';
import { View } from 'react-native';
import type { ToggleKnobProps } from './ToggleKnob.types';

/** The browser moves the knob by a CSS transition: `Animated` would run JavaScript for every frame. */
const slidingStyle: object = {
  transitionProperty: 'transform',
  transitionDuration: '200ms',
  transitionTimingFunction: 'linear',
};

export function ToggleKnob({ x, initialX, style, ...rest }: ToggleKnobProps) {
  const [translateX, setTranslateX] = useState(initialX);
  useEffect(() => setTranslateX(x), [x]);
  return <View {...rest} style={[style, slidingStyle, { transform: [{ translateX }] }]} />;
}
