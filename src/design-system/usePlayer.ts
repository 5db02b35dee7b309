import { useSyncExternalStore } from 'react';
import { audio } from '@/platform/audio';

const follow = (tell: () => void) => {
  const ends = [audio.on('state', tell), audio.on('track', tell)];
  return () => {
    for (const end of ends) end();
  };
};
const activeTrack = () => (audio.activeIndex === null ? undefined : audio.queue[audio.activeIndex]);

/** The app's one audio player, with what it does and the track that it is at. */
export function usePlayer() {
  const state = useSyncExternalStore(follow, () => audio.state);
  const track = useSyncExternalStore(follow, activeTrack);
  return { player: audio, state, track };
}
