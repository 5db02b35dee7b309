import type { Off } from './off';

export type AudioState =
  'none' | 'loading' | 'buffering' | 'ready' | 'playing' | 'paused' | 'stopped' | 'ended' | 'error';
export type Track = { id: string; url: string; title: string; artist: string; artwork?: string; duration?: number };
export type AudioEvents = {
  /** Once a second while playing; seconds. */
  progress: { position: number; duration: number };
  track: { index: number | null };
  state: AudioState;
  /** Controls of the lock screen, the notification and headsets. */
  remote: { kind: 'play' | 'pause' | 'stop' | 'next' | 'previous' } | { kind: 'seek'; position: number };
};

export type Audio = {
  /** Safe to call again. */
  setup(): Promise<void>;
  readonly state: AudioState;
  readonly queue: readonly Track[];
  readonly activeIndex: number | null;
  add(tracks: Track[]): Promise<void>;
  skip(index: number): Promise<void>;
  play(): Promise<void>;
  pause(): Promise<void>;
  seek(seconds: number): Promise<void>;
  /** 0 to 1. */
  setVolume(volume: number): Promise<void>;
  /** Stops and empties the queue. */
  reset(): Promise<void>;
  on<Name extends keyof AudioEvents>(name: Name, tell: (event: AudioEvents[Name]) => void): Off;
};
