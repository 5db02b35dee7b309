import { useEffect, useRef } from 'react';
import { useIsOnTop } from '@/core/useScreenStatus';
import { usePlayer } from '@/design-system/usePlayer';

/** Pauses the radio whenever the screen comes to the top. If it was playing, it goes on afterwards. */
export function useQuietRadio() {
  const { player } = usePlayer();
  const isOnTop = useIsOnTop();
  const hasPaused = useRef(false);

  useEffect(() => {
    // If the radio plays on another screen meanwhile, this screen does not start it again later.
    if (!isOnTop) {
      return player.on('state', (state) => {
        if (state === 'playing') hasPaused.current = false;
      });
    }
    const quieten = () => {
      // The radio may be about to play or not: another state follows soon.
      if (player.state === 'loading' || player.state === 'buffering') return;
      off();
      if (player.state !== 'playing') return;
      hasPaused.current = true;
      player.pause();
    };
    const off = player.on('state', quieten);
    quieten();
    return off;
  }, [player, isOnTop]);

  useEffect(
    () => () => {
      if (hasPaused.current && player.state !== 'none') player.play();
    },
    [player],
  );
}
