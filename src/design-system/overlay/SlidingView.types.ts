import type { ViewProps } from 'react-native';

export type SlidingViewProps = ViewProps & {
  /** Whether the view is at its place. It starts away from it and slides. */
  isIn: boolean;
  /** Points from its place to where it slides from, downwards; negative: upwards. */
  distance: number;
  /** Milliseconds of one slide. */
  duration: number;
};
