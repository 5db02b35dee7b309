import type { ViewProps } from 'react-native';

export type SlidingViewProps = ViewProps & {
  /** With true the view slides to its place, also when it is new; with false it slides out again. */
  isShown: boolean;
  /** How many points below its place the view is while it is not shown; negative: above. */
  distance: number;
  /** Milliseconds of one slide. */
  duration: number;
};
