import type { Off } from './off';

export type AudioState =
  'none' | 'loading' | 'buffering' | 'ready' | 'playing' | 'paused' | 'stopped' | 'ended' | 'error';
/** `id` is the track's alone within the queue. */
export type Track = { id: string; url: string; title: string; artist: string; artwork?: string; duration?: number };
/** Seconds. */
export type AudioProgress = { position: number; duration: number };
export type RemoteControl =
  { kind: 'play' | 'pause' | 'stop' | 'next' | 'previous' } | { kind: 'seek'; position: number };

export type AudioEvents = {
  /** Once a second while playing. */
  progress: AudioProgress;
  /** Null: no track is active any more. */
  track: { index: number | null };
  /** "ended": the last track of the queue has played out. */
  state: AudioState;
  /**
   * Controls of the lock screen, the notification and headsets that the player has not acted on by itself. The phones'
   * players do so with all of them; what follows comes as `track` and `state`.
   */
  remote: RemoteControl;
};

export type Audio = {
  /** Safe to call again; every other call sets up by itself. Nothing is loaded before. */
  setup(): Promise<void>;
  /** "none" while the queue is empty. */
  readonly state: AudioState;
  readonly queue: readonly Track[];
  readonly activeIndex: number | null;
  readonly progress: AudioProgress;
  readonly volume: number;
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
