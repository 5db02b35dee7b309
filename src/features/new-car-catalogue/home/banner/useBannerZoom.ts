import { useEffect, useState } from 'react';
import { Animated, Easing, Platform } from 'react-native';

const NEAR = 1.1;

/** Every new page begins a little nearer and draws back. One scale serves all banners. */
export function useBannerZoom() {
  const [scale] = useState(() => new Animated.Value(NEAR));
  const [zoom] = useState(() => ({
    begin: () => scale.setValue(NEAR),
    end: () =>
      Animated.timing(scale, {
        toValue: 1,
        duration: 3000,
        easing: Easing.out(Easing.quad),
        useNativeDriver: Platform.OS !== 'web',
        isInteraction: false,
      }).start(),
  }));
  useEffect(() => {
    zoom.end();
    return () => scale.stopAnimation();
  }, [zoom, scale]);
  return { scale, ...zoom };
}
