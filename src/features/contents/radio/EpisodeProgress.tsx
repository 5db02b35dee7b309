import { useCallback, useSyncExternalStore } from 'react';
import { usePlayer } from '@/design-system/usePlayer';
import { ContentsProgressBar } from './ContentsProgressBar';

const NOT_BEGUN = { position: 0, duration: 0 };

/** The position in the episode. It stands still while the playlist covers it. */
export function EpisodeProgress({ trackId, isCovered }: { trackId: string; isCovered: boolean }) {
  const { player, track } = usePlayer();
  const follow = useCallback(
    (tell: () => void) => (isCovered ? () => {} : player.on('progress', tell)),
    [player, isCovered],
  );
  const progress = useSyncExternalStore(follow, () => player.progress);
  // The player may still be at the previous track.
  const { position, duration } = track?.id === trackId ? progress : NOT_BEGUN;
  return (
    <ContentsProgressBar
      key={trackId}
      value={Math.max(0, position)}
      minimumValue={0}
      maximumValue={Math.max(0, duration)}
      onValueChange={player.seek}
    />
  );
}
