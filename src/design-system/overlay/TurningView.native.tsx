import { useEffect, useState } from 'react';
import { Animated, Easing } from 'react-native';
import type { TurningViewProps } from './TurningView.types';

export function TurningView({ duration, children }: TurningViewProps) {
  const [turn] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const once = { toValue: 1, duration, easing: Easing.linear, useNativeDriver: true, isInteraction: false };
    const spin = Animated.loop(Animated.timing(turn, once));
    spin.start();
    return () => spin.stop();
  }, [duration, turn]);
  const rotate = turn.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '360deg'] });
  return <Animated.View style={{ transform: [{ rotate }] }}>{children}</Animated.View>;
}
