import lottie from 'lottie-web/build/player/lottie_light';
import { useEffect, useRef } from 'react';
import { View } from 'react-native';
import type { AnimationPlayerProps } from './AnimationPlayer.types';

/** The phones' player would load its engine from a public server here; this one brings all it needs. */
export default function AnimationPlayer(props: AnimationPlayerProps) {
  const { source, autoPlay = true, loop = false, speed = 1, onAnimationFinish, style } = props;
  const box = useRef<View>(null);
  const finish = useRef(onAnimationFinish);
  finish.current = onAnimationFinish;
  useEffect(() => {
    const player = lottie.loadAnimation({
      container: box.current as unknown as Element,
      animationData: structuredClone(source),
      renderer: 'svg',
      autoplay: autoPlay,
      loop,
    });
    player.setSpeed(speed);
    player.addEventListener('complete', () => finish.current?.());
    return () => player.destroy();
  }, [source, autoPlay, loop, speed]);
  return <View ref={box} style={[{ flex: 1 }, style]} />;
}
