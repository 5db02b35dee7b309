import { useEffect, useState } from 'react';
import { usePlayer } from '@/design-system/usePlayer';

/** Where the player is within the track, in seconds; it stands still while nobody needs it. */
export function useProgress(isWanted: boolean) {
  const { player } = usePlayer();
  const [progress, setProgress] = useState(player.progress);
  useEffect(() => {
    if (!isWanted) return undefined;
    const ends = [player.on('progress', setProgress), player.on('track', () => setProgress(player.progress))];
    return () => {
      for (const end of ends) end();
    };
  }, [player, isWanted]);
  return { position: Math.max(0, progress.position), duration: Math.max(0, progress.duration) };
}
