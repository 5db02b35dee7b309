import { useEffect } from 'react';
import { usePlayer } from '@/design-system/usePlayer';

/** Pauses the radio while the screen is open. If it was playing, it goes on afterwards. */
export function useQuietRadio() {
  const { player } = usePlayer();
  useEffect(() => {
    let hasPaused = false;
    const quieten = () => {
      // Whether it is going to play is not known yet: another state follows soon.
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
