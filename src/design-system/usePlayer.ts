import { useEffect } from 'react';
import { audio } from '@/platform/audio';

/** The app's one audio player, got ready for use; it stays as it is when it is ready already. */
export function usePlayer() {
  useEffect(() => {
    audio.setup().catch(() => {});
  }, []);
  return { player: audio };
}
