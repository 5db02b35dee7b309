import { audio } from '@/platform/audio';

/** The app's one audio player. */
export const usePlayer = () => ({ player: audio });
