import type { StyleProp, ViewStyle } from 'react-native';

export type AnimationPlayerProps = {
  /** A vector animation document. */
  source: object;
  autoPlay?: boolean;
  loop?: boolean;
  speed?: number;
  onAnimationFinish?: () => void;
  style?: StyleProp<ViewStyle>;
};
