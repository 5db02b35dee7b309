import { useState } from 'react';
import type { ViewStyle } from 'react-native';
import Animated from 'react-native-reanimated';
import { useKVTheme } from '@/design-system/theme';

const LINE_THICKNESS = 1;

type ScanOverlayProps = {
  /** Sets the top edge. */
  style: ViewStyle;
  /** The height of the area that the line crosses, in points. */
  distance: number;
  /** Milliseconds for the way down, and for the way up. */
  duration?: number;
  /** Whether the line moves. Otherwise it stays at the top. */
  isActive?: boolean;
};

/** The line that moves over the card, down and up without end. */
export function ScanOverlay({ style, distance, duration = 1900, isActive = true }: ScanOverlayProps) {
  const theme = useKVTheme();
  const movementKey = [distance, duration, isActive].join();
  // The first movement waits until the screen has appeared; later ones start at once.
  const [movement, setMovement] = useState({ key: movementKey, delay: 600 });
  if (movement.key !== movementKey) setMovement({ key: movementKey, delay: 0 });
  return (
    <Animated.View
      style={[
        {
          position: 'absolute',
          left: 0,
          right: 0,
          height: LINE_THICKNESS,
          backgroundColor: 'rgba(255,255,255,0.8)',
          boxShadow: [{ offsetX: 0, offsetY: 0, blurRadius: 20, color: theme['accent-green400'] }],
          pointerEvents: 'none',
        },
        isActive && {
          animationName: {
            from: { transform: [{ translateY: 0 }] },
            to: { transform: [{ translateY: distance - LINE_THICKNESS }] },
          },
          animationDuration: duration,
          animationDelay: movement.delay,
          animationDirection: 'alternate',
          animationIterationCount: 'infinite',
          animationTimingFunction: 'linear',
        },
        style,
      ]}
    />
  );
}
