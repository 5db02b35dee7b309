import { useCallback, useSyncExternalStore } from 'react';
import { usePlayer } from '@/design-system/usePlayer';
import { ContentsProgressBar } from './ContentsProgressBar';

const NOT_BEGUN = { position: 0, duration: 0 };

/** How far the track is heard. While something covers it, it stands still. */
export function EpisodeProgress({ trackId, isCovered }: { trackId: string; isCovered: boolean }) {
  const { player, track } = usePlayer();
  const follow = useCallback(
    (tell: () => void) => (isCovered ? () => {} : player.on('progress', tell)),
    [player, isCovered],
  );
  const progress = useSyncExternalStore(follow, () => player.progress);
  // The player may still be at the track that was heard before.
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
