import { useEffect, useState } from 'react';
import { usePlayer } from '@/design-system/usePlayer';
import { ContentsProgressBar } from './ContentsProgressBar';

/** How far the episode is heard. While something covers it, it stands still. */
export function EpisodeProgress({ isCovered }: { isCovered: boolean }) {
  const { player } = usePlayer();
  const [{ position, duration }, setProgress] = useState(player.progress);
  useEffect(() => {
    if (isCovered) return undefined;
    const ends = [player.on('progress', setProgress), player.on('track', () => setProgress(player.progress))];
    return () => {
      for (const end of ends) end();
    };
  }, [player, isCovered]);
  return (
    <ContentsProgressBar
      value={Math.max(0, position)}
      minimumValue={0}
      maximumValue={Math.max(0, duration)}
      onValueChange={player.seek}
    />
  );
}
