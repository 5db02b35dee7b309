import { useSyncExternalStore } from 'react';
import { audio } from '@/platform/audio';

const subscribe = (callback: () => void) => {
  const unsubscribers = [audio.on('state', callback), audio.on('track', callback)];
  return () => {
    for (const unsubscribe of unsubscribers) unsubscribe();
  };
};
const activeTrack = () => (audio.activeIndex === null ? undefined : audio.queue[audio.activeIndex]);

/** The app's one audio player, with its state and its current track. */
export function usePlayer() {
  const state = useSyncExternalStore(subscribe, () => audio.state);
  const track = useSyncExternalStore(subscribe, activeTrack);
  return { player: audio, state, track };
}
