import { type NativeModule, requireOptionalNativeModule } from 'expo';
import type { Audio, AudioState } from './audio.types';
import { createPlayerState, type Player } from './playerState';

type Report = { state: AudioState; index: number; position: number; duration: number };
type Item = { url: string; title: string; artist: string; artwork?: string };

declare class AudioQueue extends NativeModule<{ onChange(report: Report): void }> {
  add(items: Item[]): Promise<void>;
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
  // A late report about a queue that has been emptied since.
  if (playerState.queue.length === 0) return;
  playerState.setTrack(index);
  playerState.setProgress(position, duration);
  playerState.setState(state);
});

/** The systems do not take addresses with Hangul or blanks. */
const encoded = (address: string) => address.replace(/[^!-~]+/g, encodeURIComponent);

const operations: Player = {
  async add(tracks) {
    playerState.enqueue(tracks);
    await native?.add(
      tracks.map(({ url, title, artist, artwork }) => ({
        url: encoded(url),
        title,
        artist,
        artwork: artwork && encoded(artwork),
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
    playerState.empty();
    await native?.reset();
  },
};

export const audio: Audio = Object.assign(playerState, operations);
