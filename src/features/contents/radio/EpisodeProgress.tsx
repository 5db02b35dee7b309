import { useCallback, useSyncExternalStore } from 'react';
import { usePlayer } from '@/design-system/usePlayer';
import { ContentsProgressBar } from './ContentsProgressBar';

const NOT_STARTED = { position: 0, duration: 0 };

/** The progress bar of the episode. It is not updated while the playlist covers it. */
export function EpisodeProgress({ trackId, isCovered }: { trackId: string; isCovered: boolean }) {
  const { player, track } = usePlayer();
  const subscribe = useCallback(
    (listener: () => void) => (isCovered ? () => {} : player.on('progress', listener)),
    [player, isCovered],
  );
  const progress = useSyncExternalStore(subscribe, () => player.progress);
  // The player may still be at the previous track.
  const { position, duration } = track?.id === trackId ? progress : NOT_STARTED;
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
