import { useEffect, useRef } from 'react';
import { useIsOnTop } from '@/core/useScreenStatus';
import { usePlayer } from '@/design-system/usePlayer';

/**
 * Pauses the radio each time the screen comes to the top; if the user then starts it again, it plays on. A radio that was
 * paused here goes on when the screen closes.
 */
export function usePauseRadio() {
  const { player } = usePlayer();
  const isOnTop = useIsOnTop();
  const hasPaused = useRef(false);

  useEffect(() => {
    // If the user starts the radio on a screen above, this screen does not start it again when it closes.
    if (!isOnTop) {
      return player.on('state', (state) => {
        if (state === 'playing') hasPaused.current = false;
      });
    }
    const pauseIfPlaying = () => {
      // The radio may still start to play: the next state tells.
      if (player.state === 'loading' || player.state === 'buffering') return;
      unsubscribe();
      if (player.state !== 'playing') return;
      hasPaused.current = true;
      player.pause();
    };
    const unsubscribe = player.on('state', pauseIfPlaying);
    pauseIfPlaying();
    return unsubscribe;
  }, [player, isOnTop]);

  useEffect(
    () => () => {
      if (hasPaused.current && player.state !== 'none') player.play();
    },
    [player],
  );
}
