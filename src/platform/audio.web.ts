import type { Audio, AudioState } from './audio.types';
import { createPlayerState, type Player } from './playerState';
import { outside } from './simulatedPhone';

const playerState = createPlayerState();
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
    if (playerState.activeIndex !== null && !element.ended) playerState.setState(state);
  });
}
element.addEventListener('canplay', () => {
  if (playerState.state === 'loading' && element.paused) playerState.setState('ready');
});
element.addEventListener('timeupdate', () => playerState.setProgress(element.currentTime, element.duration || 0));
element.addEventListener('ended', () => {
  const next = (playerState.activeIndex ?? 0) + 1;
  if (next >= playerState.queue.length) return playerState.setState('ended');
  load(next);
  void play();
});

function load(index: number) {
  const track = playerState.queue[index];
  if (!track) throw new RangeError(`The queue has no track ${index}`);
  playerState.setTrack(index);
  element.src = track.url;
  navigator.mediaSession.metadata = new MediaMetadata({
    title: track.title,
    artist: track.artist,
    artwork: track.artwork ? [{ src: track.artwork }] : [],
  });
}

/** Browsers refuse to play before the user's first tap. A failure to load comes as an event. */
async function play() {
  if (playerState.activeIndex === null) return;
  if (!element.hasAttribute('src')) load(playerState.activeIndex);
  if (element.error) {
    const { currentTime } = element;
    element.load();
    element.currentTime = currentTime;
  }
  // Not awaited: the promise resolves when the sound starts, and the user may choose another track before that.
  element.play().catch(({ name }: DOMException) => {
    if (name === 'NotAllowedError') playerState.setState('paused');
  });
}

outside.remote.on(playerState.remote);
const { mediaSession } = navigator;
mediaSession.setActionHandler('play', () => playerState.remote({ kind: 'play' }));
mediaSession.setActionHandler('pause', () => playerState.remote({ kind: 'pause' }));
mediaSession.setActionHandler('stop', () => playerState.remote({ kind: 'stop' }));
mediaSession.setActionHandler('nexttrack', () => playerState.remote({ kind: 'next' }));
mediaSession.setActionHandler('previoustrack', () => playerState.remote({ kind: 'previous' }));
mediaSession.setActionHandler('seekto', ({ seekTime = 0 }) => playerState.remote({ kind: 'seek', position: seekTime }));

const operations: Player = {
  async add(tracks) {
    const isFirst = playerState.queue.length === 0;
    playerState.enqueue(tracks);
    // The first track loads only when it is played: usually the user plays another one.
    if (isFirst && tracks.length > 0) playerState.setState('ready');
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
    playerState.volume = volume;
    element.volume = volume;
  },
  async reset() {
    playerState.empty();
    element.pause();
    element.removeAttribute('src');
    element.load();
    navigator.mediaSession.metadata = null;
  },
};

export const audio: Audio = Object.assign(playerState, operations);
