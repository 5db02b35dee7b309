import type { Off } from './off';

export type AudioState =
  'none' | 'loading' | 'buffering' | 'ready' | 'playing' | 'paused' | 'stopped' | 'ended' | 'error';
/** A track of the queue. No two have the same `id`. */
export type Track = { id: string; url: string; title: string; artist: string; artwork?: string; duration?: number };
/** In seconds. */
type AudioProgress = { position: number; duration: number };
export type RemoteControl =
  { kind: 'play' | 'pause' | 'stop' | 'next' | 'previous' } | { kind: 'seek'; position: number };

export type AudioEvents = {
  /** Once a second while playing. */
  progress: AudioProgress;
  /** Null: no track is active any more. The first track of a new queue becomes active without this event. */
  track: { index: number | null };
  /** "ended": the last track has played to its end. "stopped": the user or the system has stopped the player. */
  state: AudioState;
  /**
   * Controls of the lock screen, the notification and headsets that the player has not acted on by itself. The phones'
   * players act on all of them, and `track` and `state` follow.
   */
  remote: RemoteControl;
};

/** The player starts with the first call. A track's failure comes as its state. */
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
  /** Tries a failed track again. */
  play(): Promise<void>;
  pause(): Promise<void>;
  seek(seconds: number): Promise<void>;
  /** From 0 to 1. */
  setVolume(volume: number): Promise<void>;
  /** Stops and empties the queue. */
  reset(): Promise<void>;
  on<Name extends keyof AudioEvents>(name: Name, tell: (event: AudioEvents[Name]) => void): Off;
};
