import type { Audio, AudioState } from './audio.types';
import { audioBoard, type Player } from './audioBoard';
import { outside } from './simulatedPhone';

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
  load(next);
  void play();
});

function load(index: number) {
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

/** Browsers refuse to play before the user's first tap. A failure to load comes as an event. */
async function play() {
  if (board.activeIndex === null) return;
  if (!element.hasAttribute('src')) load(board.activeIndex);
  if (element.error) {
    const { currentTime } = element;
    element.load();
    element.currentTime = currentTime;
  }
  // Not awaited: the promise resolves when the sound starts, and the user may choose another track before that.
  element.play().catch(({ name }: DOMException) => {
    if (name === 'NotAllowedError') board.setState('paused');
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
  async add(tracks) {
    const isFirst = board.queue.length === 0;
    board.enqueue(tracks);
    // The first track loads only when it is played: usually the user plays another one.
    if (isFirst && tracks.length > 0) board.setState('ready');
  },
  async skip(index) {
    const wasPlaying = !element.paused;
    load(index);
    if (wasPlaying) await play();
  },
  play,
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
    navigator.mediaSession.metadata = null;
  },
};

export const audio: Audio = Object.assign(board, operations);
