import type { Off } from './off';

export type AudioState =
  'none' | 'loading' | 'buffering' | 'ready' | 'playing' | 'paused' | 'stopped' | 'ended' | 'error';
/** `id` is the track's alone within the queue. */
export type Track = { id: string; url: string; title: string; artist: string; artwork?: string; duration?: number };
/** Seconds. */
type AudioProgress = { position: number; duration: number };
export type RemoteControl =
  { kind: 'play' | 'pause' | 'stop' | 'next' | 'previous' } | { kind: 'seek'; position: number };

export type AudioEvents = {
  /** Once a second while playing. */
  progress: AudioProgress;
  /** Null: no track is active any more. The first track of a new queue is active without a word. */
  track: { index: number | null };
  /** "ended": the last track of the queue has played out. "stopped": the person or the system wants no more of it. */
  state: AudioState;
  /**
   * Controls of the lock screen, the notification and headsets that the player has not acted on by itself. The phones'
   * players do so with all of them; what follows comes as `track` and `state`.
   */
  remote: RemoteControl;
};

/** The player sets itself up with the first call; nothing is loaded before. Failures of a track come as its state. */
export type Audio = {
  /** "none" while the queue is empty. */
  readonly state: AudioState;
  readonly queue: readonly Track[];
  readonly activeIndex: number | null;
  readonly progress: AudioProgress;
  readonly volume: number;
  add(tracks: Track[]): Promise<void>;
  /** What plays goes on playing. */
  skip(index: number): Promise<void>;
  /** A track that has failed is tried anew. */
  play(): Promise<void>;
  pause(): Promise<void>;
  seek(seconds: number): Promise<void>;
  /** 0 to 1. */
  setVolume(volume: number): Promise<void>;
  /** Stops and empties the queue. */
  reset(): Promise<void>;
  on<Name extends keyof AudioEvents>(name: Name, tell: (event: AudioEvents[Name]) => void): Off;
};
