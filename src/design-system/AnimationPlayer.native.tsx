import LottieView from 'lottie-react-native';
import type { AnimationPlayerProps } from './AnimationPlayer.types';

/** By default the library would play an animation again and again. */
const AnimationPlayer = ({ source, loop = false, style, ...rest }: AnimationPlayerProps) => (
  <LottieView {...rest} loop={loop} source={source as never} style={[{ flex: 1 }, style]} />
);
export default AnimationPlayer;
