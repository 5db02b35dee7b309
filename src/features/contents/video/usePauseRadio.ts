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
    let needsPause = isOnTop;
    const handleState = () => {
      // The radio may still start to play: the next state tells.
      if (player.state === 'loading' || player.state === 'buffering') return;
      const isPlaying = player.state === 'playing';
      if (isPlaying && needsPause) {
        hasPaused.current = true;
        player.pause();
      } else if (isPlaying) {
        // The user has started the radio again, and has the last word on it from now on.
        hasPaused.current = false;
      }
      needsPause = false;
    };
    handleState();
    return player.on('state', handleState);
  }, [player, isOnTop]);

  useEffect(
    () => () => {
      if (hasPaused.current && player.state !== 'none') player.play();
    },
    [player],
  );
}
