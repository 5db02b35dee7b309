import type { Audio, AudioEvents, AudioState, Track } from './audio.types';
import { createEmitter } from './emitter';

/** The player's state and its listeners, the same for the phone's and the browser's player. */
export function createPlayerState() {
  const emitters = {
    progress: createEmitter<AudioEvents['progress']>(),
    track: createEmitter<AudioEvents['track']>(),
    state: createEmitter<AudioState>(),
    remote: createEmitter<AudioEvents['remote']>(),
  };
  const playerState = {
    state: 'none' as AudioState,
    queue: [] as Track[],
    activeIndex: null as number | null,
    progress: { position: 0, duration: 0 },
    volume: 1,
    on: <Name extends keyof AudioEvents>(name: Name, listener: (event: AudioEvents[Name]) => void) =>
      (emitters[name] as unknown as ReturnType<typeof createEmitter<AudioEvents[Name]>>).on(listener),
    emitRemote: emitters.remote.emit,
    enqueue(tracks: Track[]) {
      playerState.queue = [...playerState.queue, ...tracks];
      // Not by `setTrack`: the first track becomes active without an event.
      if (playerState.queue.length > 0) playerState.activeIndex ??= 0;
    },
    setState(state: AudioState) {
      if (state === playerState.state) return;
      playerState.state = state;
      emitters.state.emit(state);
    },
    setTrack(index: number | null) {
      if (index === playerState.activeIndex) return;
      playerState.activeIndex = index;
      playerState.progress = { position: 0, duration: 0 };
      emitters.track.emit({ index });
    },
    /** Players report several times a second; listeners are called once a second. */
    setProgress(position: number, duration: number) {
      const previous = playerState.progress;
      playerState.progress = { position, duration };
      if (Math.floor(position) !== Math.floor(previous.position) || duration !== previous.duration) {
        emitters.progress.emit(playerState.progress);
      }
    },
    clear() {
      playerState.queue = [];
      playerState.setTrack(null);
      playerState.setState('none');
    },
  };
  return playerState;
}

/** The rest of `Audio`: the operations, which the phone's and the browser's player implement differently. */
export type Player = Omit<Audio, keyof ReturnType<typeof createPlayerState>>;
