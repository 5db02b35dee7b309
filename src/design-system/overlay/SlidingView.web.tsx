import { useLayoutEffect, useRef } from 'react';
import { View } from 'react-native';
import type { SlidingViewProps } from './SlidingView.types';

/** The browser moves the view by itself; `Animated` would draw it again for every frame. */
export function SlidingView({ isIn, distance, duration, style, ...rest }: SlidingViewProps) {
  const box = useRef<View>(null);
  const wasIn = useRef(false);
  const place = (inPlace: boolean) => `translateY(${inPlace ? 0 : distance}px)`;
  const move = () => {
    if (wasIn.current === isIn) return;
    const element = box.current as unknown as HTMLElement;
    const [running] = element.getAnimations();
    // A slide that turns round starts where the view is.
    const from = running ? getComputedStyle(element).transform : place(wasIn.current);
    running?.cancel();
    element.animate([{ transform: from }, { transform: place(isIn) }], { duration, easing: 'ease-in-out' });
    wasIn.current = isIn;
  };
  useLayoutEffect(move);
  return <View {...rest} ref={box} style={[style, { transform: [{ translateY: isIn ? 0 : distance }] }]} />;
}
