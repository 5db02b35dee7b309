import { type NativeModule, requireOptionalNativeModule } from 'expo';
import type { Audio, AudioState } from './audio.types';
import { createPlayerState, type Player } from './playerState';

type PlayerReport = { state: AudioState; index: number; position: number; duration: number };
type NativeTrack = { url: string; title: string; artist: string; artwork?: string };

declare class AudioQueue extends NativeModule<{ onChange(report: PlayerReport): void }> {
  add(items: NativeTrack[]): Promise<void>;
  skip(index: number): Promise<void>;
  play(): Promise<void>;
  pause(): Promise<void>;
  seek(seconds: number): Promise<void>;
  setVolume(volume: number): Promise<void>;
  reset(): Promise<void>;
}

const playerState = createPlayerState();
const native = requireOptionalNativeModule<AudioQueue>('AudioQueue');

native?.addListener('onChange', ({ state, index, position, duration }) => {
  // A late report about a queue that has been cleared since.
  if (playerState.queue.length === 0) return;
  playerState.setTrack(index);
  playerState.setProgress(position, duration);
  playerState.setState(state);
});

/** Encodes Hangul and blanks, which the systems' players do not take, and leaves the rest of the address as it is. */
const encodeAddress = (address: string) => address.replace(/[^!-~]+/g, encodeURIComponent);

const operations: Player = {
  async add(tracks) {
    playerState.enqueue(tracks);
    await native?.add(
      tracks.map(({ url, title, artist, artwork }) => ({
        url: encodeAddress(url),
        title,
        artist,
        artwork: artwork && encodeAddress(artwork),
      })),
    );
  },
  skip: async (index) => native?.skip(index),
  play: async () => native?.play(),
  pause: async () => native?.pause(),
  seek: async (seconds) => native?.seek(seconds),
  async setVolume(volume) {
    playerState.volume = volume;
    await native?.setVolume(volume);
  },
  async reset() {
    playerState.clear();
    await native?.reset();
  },
};

export const audio: Audio = Object.assign(playerState, operations);
