import { useEffect } from 'react';
import { usePlayer } from '@/design-system/usePlayer';

/** The radio is silent while the screen is open, and goes on afterwards if it was heard before. */
export function useQuietRadio() {
  const { player } = usePlayer();
  useEffect(() => {
    let hasPaused = false;
    const quieten = () => {
      // It may be about to play, or not: soon it will tell.
      if (player.state === 'loading' || player.state === 'buffering') return;
      off();
      if (player.state !== 'playing') return;
      hasPaused = true;
      player.pause();
    };
    const off = player.on('state', quieten);
    quieten();
    return () => {
      off();
      if (hasPaused && player.state !== 'none') player.play();
    };
  }, [player]);
}
