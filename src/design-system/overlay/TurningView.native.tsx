import { useEffect, useState } from 'react';
import { Animated, Easing } from 'react-native';
import type { TurningViewProps } from './TurningView.types';

export function TurningView({ duration, children }: TurningViewProps) {
  const [progress] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const oneTurn = { toValue: 1, duration, easing: Easing.linear, useNativeDriver: true, isInteraction: false };
    const spin = Animated.loop(Animated.timing(progress, oneTurn));
    spin.start();
    return () => spin.stop();
  }, [duration, progress]);
  const rotate = progress.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '360deg'] });
  return <Animated.View style={{ transform: [{ rotate }] }}>{children}</Animated.View>;
}
