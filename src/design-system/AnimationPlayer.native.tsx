import LottieView from 'lottie-react-native';
import type { AnimationPlayerProps } from './AnimationPlayer.types';

const AnimationPlayer = ({ source, style, ...rest }: AnimationPlayerProps) => (
  <LottieView {...rest} source={source as never} style={[{ flex: 1 }, style]} />
);
export default AnimationPlayer;
