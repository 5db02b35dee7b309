import type { StyleProp, ViewStyle } from 'react-native';

export type AnimationPlayerProps = {
  /** A vector animation document. */
  source: object;
  autoPlay?: boolean;
  loop?: boolean;
  speed?: number;
  /** The moment to show, from 0 to 1, in place of playing. */
  progress?: number;
  onAnimationFinish?: () => void;
  style?: StyleProp<ViewStyle>;
};
