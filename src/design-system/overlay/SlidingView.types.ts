import type { ViewProps } from 'react-native';

export type SlidingViewProps = ViewProps & {
  /** Whether the view is at its place. At first it is out of place, and it slides there. */
  isIn: boolean;
  /** How many points below its place the view is while it is out; negative: above. */
  distance: number;
  /** Milliseconds of one slide. */
  duration: number;
};
