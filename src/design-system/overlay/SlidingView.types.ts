import type { ViewProps } from 'react-native';

export type SlidingViewProps = ViewProps & {
  /** It starts away from its place and slides there when this turns true, back when it turns false. */
  isIn: boolean;
  /** How far below its place it stands while out, in points; negative: above. */
  away: number;
  /** Milliseconds of one slide. */
  duration: number;
};
