import type { Audio, AudioState } from './audio.types';
import { audioBoard, type Player } from './audioBoard';
import { outside } from './door';

const board = audioBoard();
const element = new window.Audio();

const states: Record<string, AudioState> = {
  loadstart: 'loading',
  waiting: 'buffering',
  playing: 'playing',
  pause: 'paused',
  error: 'error',
};
for (const [event, state] of Object.entries(states)) {
  element.addEventListener(event, () => {
    if (board.activeIndex !== null && !element.ended) board.setState(state);
  });
}
element.addEventListener('canplay', () => {
  if (board.state === 'loading' && element.paused) board.setState('ready');
});
element.addEventListener('timeupdate', () => board.setProgress(element.currentTime, element.duration || 0));
element.addEventListener('ended', () => {
  const next = (board.activeIndex ?? 0) + 1;
  if (next >= board.queue.length) return board.setState('ended');
  activate(next);
  void element.play();
});

function activate(index: number) {
  const track = board.queue[index];
  if (!track) throw new RangeError(`The queue has no track ${index}`);
  board.setTrack(index);
  element.src = track.url;
  navigator.mediaSession.metadata = new MediaMetadata({
    title: track.title,
    artist: track.artist,
    artwork: track.artwork ? [{ src: track.artwork }] : [],
  });
}

outside.remote.on(board.remote);
const { mediaSession } = navigator;
mediaSession.setActionHandler('play', () => board.remote({ kind: 'play' }));
mediaSession.setActionHandler('pause', () => board.remote({ kind: 'pause' }));
mediaSession.setActionHandler('stop', () => board.remote({ kind: 'stop' }));
mediaSession.setActionHandler('nexttrack', () => board.remote({ kind: 'next' }));
mediaSession.setActionHandler('previoustrack', () => board.remote({ kind: 'previous' }));
mediaSession.setActionHandler('seekto', ({ seekTime = 0 }) => board.remote({ kind: 'seek', position: seekTime }));

const operations: Player = {
  async setup() {},
  async add(tracks) {
    board.queue = [...board.queue, ...tracks];
    if (board.activeIndex === null) activate(0);
  },
  async skip(index) {
    activate(index);
  },
  play: () => element.play(),
  async pause() {
    element.pause();
  },
  async seek(seconds) {
    element.currentTime = seconds;
  },
  async setVolume(volume) {
    board.volume = volume;
    element.volume = volume;
  },
  async reset() {
    board.empty();
    element.pause();
    element.removeAttribute('src');
    element.load();
  },
};

export const audio: Audio = Object.assign(board, operations);
