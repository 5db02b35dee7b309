import { useState } from 'react';
import type { ViewStyle } from 'react-native';
import Animated from 'react-native-reanimated';
import { useKVTheme } from '@/design-system/theme';

type ScanOverlayProps = {
  /** Carries the top edge. */
  style: ViewStyle;
  /** How far down it sweeps, in points. */
  distance: number;
  /** Milliseconds of one way. */
  duration?: number;
  /** Whether the line moves; it rests at the top. */
  isActive?: boolean;
};

/** The line that sweeps over the card, down and up without end. */
export function ScanOverlay({ style, distance, duration = 1900, isActive = true }: ScanOverlayProps) {
  const theme = useKVTheme();
  const sweep = [distance, duration, isActive].join();
  // The first sweep lets the screen settle; one that starts anew does not wait.
  const [current, setCurrent] = useState({ sweep, delay: 600 });
  if (current.sweep !== sweep) setCurrent({ sweep, delay: 0 });
  return (
    <Animated.View
      style={[
        {
          position: 'absolute',
          left: 0,
          right: 0,
          height: 1,
          backgroundColor: 'rgba(255,255,255,0.8)',
          boxShadow: [{ offsetX: 0, offsetY: 0, blurRadius: 20, color: theme['accent-green400'] }],
          pointerEvents: 'none',
        },
        isActive && {
          animationName: {
            from: { transform: [{ translateY: 0 }] },
            to: { transform: [{ translateY: distance - 1 }] },
          },
          animationDuration: duration,
          animationDelay: current.delay,
          animationDirection: 'alternate',
          animationIterationCount: 'infinite',
          animationTimingFunction: 'linear',
        },
        style,
      ]}
    />
  );
}
