import { useSyncExternalStore } from 'react';
import { audio } from '@/platform/audio';

const follow = (tell: () => void) => {
  const ends = [audio.on('state', tell), audio.on('track', tell)];
  return () => {
    for (const end of ends) end();
  };
};
const activeTrack = () => (audio.activeIndex === null ? undefined : audio.queue[audio.activeIndex]);

/** The app's one audio player, with its state and its current track. */
export function usePlayer() {
  const state = useSyncExternalStore(follow, () => audio.state);
  const track = useSyncExternalStore(follow, activeTrack);
  return { player: audio, state, track };
}
