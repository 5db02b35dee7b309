import type { Audio, AudioState } from './audio.types';
import { createPlayerState, type Player } from './playerState';
import { phoneEvents } from './simulatedPhone';

const playerState = createPlayerState();
const audioElement = new window.Audio();

const STATE_OF_EVENT: Record<string, AudioState> = {
  loadstart: 'loading',
  waiting: 'buffering',
  playing: 'playing',
  pause: 'paused',
  error: 'error',
};
for (const [event, state] of Object.entries(STATE_OF_EVENT)) {
  audioElement.addEventListener(event, () => {
    if (playerState.activeIndex !== null && !audioElement.ended) playerState.setState(state);
  });
}
audioElement.addEventListener('canplay', () => {
  if (playerState.state === 'loading' && audioElement.paused) playerState.setState('ready');
});
audioElement.addEventListener('timeupdate', () =>
  playerState.setProgress(audioElement.currentTime, audioElement.duration || 0),
);
audioElement.addEventListener('ended', () => {
  const nextIndex = (playerState.activeIndex ?? 0) + 1;
  if (nextIndex >= playerState.queue.length) return playerState.setState('ended');
  load(nextIndex);
  void play();
});

function load(index: number) {
  const track = playerState.queue[index];
  if (!track) throw new RangeError(`The queue has no track ${index}`);
  playerState.setTrack(index);
  audioElement.src = track.url;
  navigator.mediaSession.metadata = new MediaMetadata({
    title: track.title,
    artist: track.artist,
    artwork: track.artwork ? [{ src: track.artwork }] : [],
  });
}

async function play() {
  if (playerState.activeIndex === null) return;
  if (!audioElement.hasAttribute('src')) load(playerState.activeIndex);
  if (audioElement.error) {
    const { currentTime } = audioElement;
    audioElement.load();
    audioElement.currentTime = currentTime;
  }
  // Not awaited: the promise resolves when the sound starts, and the user may choose another track before that.
  audioElement.play().catch(({ name }: DOMException) => {
    // Browsers refuse to play before the user's first tap. A failure to load is reported by the event "error".
    if (name === 'NotAllowedError') playerState.setState('paused');
  });
}

phoneEvents.remote.on(playerState.emitRemote);
const { mediaSession } = navigator;
mediaSession.setActionHandler('play', () => playerState.emitRemote({ kind: 'play' }));
mediaSession.setActionHandler('pause', () => playerState.emitRemote({ kind: 'pause' }));
mediaSession.setActionHandler('stop', () => playerState.emitRemote({ kind: 'stop' }));
mediaSession.setActionHandler('nexttrack', () => playerState.emitRemote({ kind: 'next' }));
mediaSession.setActionHandler('previoustrack', () => playerState.emitRemote({ kind: 'previous' }));
mediaSession.setActionHandler('seekto', ({ seekTime = 0 }) =>
  playerState.emitRemote({ kind: 'seek', position: seekTime }),
);

const operations: Player = {
  async add(tracks) {
    const isFirst = playerState.queue.length === 0;
    playerState.enqueue(tracks);
    // The first track loads only when it is played: usually the user plays another one.
    if (isFirst && tracks.length > 0) playerState.setState('ready');
  },
  async skip(index) {
    const wasPlaying = !audioElement.paused;
    load(index);
    if (wasPlaying) await play();
  },
  play,
  async pause() {
    audioElement.pause();
  },
  async seek(seconds) {
    audioElement.currentTime = seconds;
  },
  async setVolume(volume) {
    playerState.volume = volume;
    audioElement.volume = volume;
  },
  async reset() {
    playerState.clear();
    audioElement.pause();
    audioElement.removeAttribute('src');
    audioElement.load();
    navigator.mediaSession.metadata = null;
  },
};

export const audio: Audio = Object.assign(playerState, operations);
