import lottie, { type AnimationItem } from 'lottie-web/build/player/lottie_light';
import { useEffect, useRef } from 'react';
import { View } from 'react-native';
import type { AnimationPlayerProps } from './AnimationPlayer.types';

/** In browsers `lottie-react-native` would load its engine from a public server; `lottie-web` has it built in. */
export default function AnimationPlayer(props: AnimationPlayerProps) {
  const { source, autoPlay = true, loop = false, speed = 1, progress, onAnimationFinish, style } = props;
  const box = useRef<View>(null);
  const player = useRef<AnimationItem>(undefined);
  const finish = useRef(onAnimationFinish);
  finish.current = onAnimationFinish;
  useEffect(() => {
    const playing = lottie.loadAnimation({
      container: box.current as unknown as Element,
      // The player changes the document that it gets.
      animationData: structuredClone(source),
      renderer: 'svg',
      autoplay: autoPlay,
      loop,
    });
    playing.setSpeed(speed);
    playing.addEventListener('complete', () => finish.current?.());
    player.current = playing;
    return () => playing.destroy();
  }, [source, autoPlay, loop, speed]);
  useEffect(() => {
    if (progress !== undefined) player.current?.goToAndStop(progress * player.current.totalFrames, true);
  }, [progress]);
  return <View ref={box} style={[{ flex: 1 }, style]} />;
}
