import type { Unsubscribe } from './unsubscribe';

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
  /**
   * `index` is null when no track is active any more. The first track of a new queue becomes active without this event.
   */
  track: { index: number | null };
  /** "ended": the last track has played to its end. "stopped": the user or the system has stopped the player. */
  state: AudioState;
  /**
   * A control of the lock screen, the notification or a headset that the player leaves to the app. Only browsers do so:
   * the phones' players act on all controls themselves, and report `track` and `state`.
   */
  remote: RemoteControl;
};

/** The first call starts the player. When a track fails, `state` is "error"; the calls themselves do not reject. */
export type Audio = {
  /** "none" while the queue is empty. */
  readonly state: AudioState;
  readonly queue: readonly Track[];
  readonly activeIndex: number | null;
  readonly progress: AudioProgress;
  readonly volume: number;
  add(tracks: Track[]): Promise<void>;
  /** Goes to another track, and plays it if the player was playing. */
  skip(index: number): Promise<void>;
  /** Tries a failed track again. */
  play(): Promise<void>;
  pause(): Promise<void>;
  seek(seconds: number): Promise<void>;
  /** From 0 to 1. */
  setVolume(volume: number): Promise<void>;
  /** Stops and empties the queue. */
  reset(): Promise<void>;
  on<Name extends keyof AudioEvents>(name: Name, listener: (event: AudioEvents[Name]) => void): Unsubscribe;
};
