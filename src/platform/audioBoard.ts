import type { Audio, AudioEvents, AudioState, Track } from './audio.types';
import { signal } from './signal';

/** The player's state and its listeners, the same for the phone's and the browser's player. */
export function audioBoard() {
  const signals = {
    progress: signal<AudioEvents['progress']>(),
    track: signal<AudioEvents['track']>(),
    state: signal<AudioState>(),
    remote: signal<AudioEvents['remote']>(),
  };
  const board = {
    state: 'none' as AudioState,
    queue: [] as Track[],
    activeIndex: null as number | null,
    progress: { position: 0, duration: 0 },
    volume: 1,
    on: <Name extends keyof AudioEvents>(name: Name, tell: (event: AudioEvents[Name]) => void) =>
      (signals[name] as unknown as ReturnType<typeof signal<AudioEvents[Name]>>).on(tell),
    remote: signals.remote.tell,
    enqueue(tracks: Track[]) {
      board.queue = [...board.queue, ...tracks];
      if (board.queue.length > 0) board.activeIndex ??= 0;
    },
    setState(state: AudioState) {
      if (state === board.state) return;
      board.state = state;
      signals.state.tell(state);
    },
    setTrack(index: number | null) {
      if (index === board.activeIndex) return;
      board.activeIndex = index;
      board.progress = { position: 0, duration: 0 };
      signals.track.tell({ index });
    },
    /** Players report several times a second; listeners are called once a second. */
    setProgress(position: number, duration: number) {
      const last = board.progress;
      board.progress = { position, duration };
      if (Math.floor(position) !== Math.floor(last.position) || duration !== last.duration) {
        signals.progress.tell(board.progress);
      }
    },
    empty() {
      board.queue = [];
      board.setTrack(null);
      board.setState('none');
    },
  };
  return board;
}

/** The operations that the phone's and the browser's player each bring themselves. */
export type Player = Omit<Audio, keyof ReturnType<typeof audioBoard>>;
