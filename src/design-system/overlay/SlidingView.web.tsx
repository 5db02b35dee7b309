import { useLayoutEffect, useRef } from 'react';
import { View } from 'react-native';
import type { SlidingViewProps } from './SlidingView.types';

/** Uses the browser's own animations: `Animated` would run JavaScript for every frame. */
export function SlidingView({ isShown, distance, duration, style, ...rest }: SlidingViewProps) {
  const box = useRef<View>(null);
  const wasShown = useRef(false);
  const transformOf = (isInPlace: boolean) => `translateY(${isInPlace ? 0 : distance}px)`;
  const slide = () => {
    if (wasShown.current === isShown) return;
    const element = box.current as unknown as HTMLElement;
    const [runningSlide] = element.getAnimations();
    // If the view is still sliding the other way, it turns round where it is now.
    const from = runningSlide ? getComputedStyle(element).transform : transformOf(wasShown.current);
    runningSlide?.cancel();
    element.animate([{ transform: from }, { transform: transformOf(isShown) }], { duration, easing: 'ease-in-out' });
    wasShown.current = isShown;
  };
  useLayoutEffect(slide);
  const place = { transform: [{ translateY: isShown ? 0 : distance }] };
  // Until a sheet is measured, it lies invisible in its final place.
  return <View {...rest} ref={box} style={[style, place, !isShown && { pointerEvents: 'none' }]} />;
}
