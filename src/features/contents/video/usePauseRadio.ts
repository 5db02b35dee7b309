import { useEffect } from 'react';
import { usePlayer } from '@/design-system/usePlayer';

/**
 * Pauses the radio once, when the screen opens; if the user then starts it again, it plays on. A radio that was paused here
 * goes on when the screen closes.
 */
export function usePauseRadio() {
  const { player } = usePlayer();

  useEffect(() => {
    let needsPause = true;
    let hasPaused = false;
    const handleState = () => {
      // The radio may still start to play: the next state tells.
      if (player.state === 'loading' || player.state === 'buffering') return;
      const isPlaying = player.state === 'playing';
      if (isPlaying) {
        // Once the user has started the radio again, they have the last word on it.
        hasPaused = needsPause;
        if (needsPause) player.pause();
      }
      needsPause = false;
    };
    handleState();
    const unsubscribe = player.on('state', handleState);
    return () => {
      unsubscribe();
      if (hasPaused && player.state !== 'none') player.play();
    };
  }, [player]);
}
