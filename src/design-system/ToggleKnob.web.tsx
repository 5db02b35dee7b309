import { useEffect, useState } from 'react';
import { View } from 'react-native';
import type { ToggleKnobProps } from './ToggleKnob.types';

/** The browser moves it by itself: `Animated` would draw it anew at every frame here. */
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
