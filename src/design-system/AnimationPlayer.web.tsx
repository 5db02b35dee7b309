import lottie, { type AnimationItem } from 'lottie-web/build/player/lottie_light';
import { useEffect, useRef } from 'react';
import { View } from 'react-native';
import type { AnimationPlayerProps } from './AnimationPlayer.types';

/** In browsers `lottie-react-native` would load its engine from a public server; `lottie-web` has it built in. */
export default function AnimationPlayer(props: AnimationPlayerProps) {
  const { source, autoPlay = true, loop = false, speed = 1, progress, onAnimationFinish, style } = props;
  const container = useRef<View>(null);
  const player = useRef<AnimationItem>(undefined);
  const onFinish = useRef(onAnimationFinish);
  onFinish.current = onAnimationFinish;
  useEffect(() => {
    const animation = lottie.loadAnimation({
      container: container.current as unknown as Element,
      // The player changes the document that it gets.
      animationData: structuredClone(source),
      renderer: 'svg',
      autoplay: autoPlay,
      loop,
    });
    animation.setSpeed(speed);
    animation.addEventListener('complete', () => onFinish.current?.());
    player.current = animation;
    return () => animation.destroy();
  }, [source, autoPlay, loop, speed]);
  useEffect(() => {
    if (progress !== undefined) player.current?.goToAndStop(progress * player.current.totalFrames, true);
  }, [progress]);
  return <View ref={container} style={[{ flex: 1 }, style]} />;
}
