import { useEffect, useState } from 'react';
import { View } from 'react-native';
import type { ToggleKnobProps } from './ToggleKnob.types';

/** The browser moves the knob by itself; `Animated` would draw it again for every frame. */
const sliding: object = {
  transitionProperty: 'transform',
  transitionDuration: '200ms',
  transitionTimingFunction: 'linear',
};

export function ToggleKnob({ place, from, style, ...rest }: ToggleKnobProps) {
  const [translateX, setTranslateX] = useState(from);
  useEffect(() => setTranslateX(place), [place]);
  return <View {...rest} style={[style, sliding, { transform: [{ translateX }] }]} />;
}
