import type { StyleProp, ViewStyle } from 'react-native';

export type AnimationPlayerProps = {
  /** A vector animation document. */
  source: object;
  autoPlay?: boolean;
  /** Without it the animation plays once and stays at its end. */
  loop?: boolean;
  speed?: number;
  /** The moment to show, from 0 to 1, in place of playing. */
  progress?: number;
  onAnimationFinish?: () => void;
  style?: StyleProp<ViewStyle>;
};
