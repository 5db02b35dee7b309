import type { Audio, AudioState, Track } from './audio.types';
import { audioBoard, type Player } from './audioBoard';

const board = audioBoard();

const states = { playing: 'playing', paused: 'paused', stopped: 'stopped' } as const;
const reasons: Record<string, AudioState | undefined> = { end: 'ended', error: 'error' };

/** Loaded with the first use: the player starts a service of its own, also in a process without a screen. */
async function load() {
  const { PlayerQueue, TrackPlayer } = await import('react-native-nitro-player');
  TrackPlayer.configure({ showInNotification: true, androidAutoEnabled: false, carPlayEnabled: false });
  TrackPlayer.onPlaybackStateChange((state, reason) => {
    if (board.queue.length === 0) return;
    board.setState((state === 'stopped' && reason && reasons[reason]) || states[state]);
  });
  TrackPlayer.onChangeTrack(({ id }) => {
    const index = board.queue.findIndex((track) => track.id === id);
    if (index >= 0) board.setTrack(index);
  });
  TrackPlayer.onPlaybackProgressChange((position, duration) => {
    if (board.state === 'playing') board.setProgress(position, duration);
  });
  return { PlayerQueue, TrackPlayer, list: PlayerQueue.createPlaylist('radio') };
}

let loaded: ReturnType<typeof load> | undefined;
const player = () => {
  loaded ??= load();
  return loaded;
};

const item = ({ duration = 0, artwork, ...track }: Track) => ({ ...track, duration, artwork, album: '' });

const operations: Player = {
  async setup() {
    await player();
  },
  async add(tracks) {
    const { PlayerQueue, list } = await player();
    const isFirst = board.queue.length === 0;
    board.queue = [...board.queue, ...tracks];
    PlayerQueue.addTracksToPlaylist(list, tracks.map(item));
    if (isFirst) PlayerQueue.loadPlaylist(list);
  },
  async skip(index) {
    await (await player()).TrackPlayer.skipToIndex(index);
  },
  async play() {
    (await player()).TrackPlayer.play();
  },
  async pause() {
    (await player()).TrackPlayer.pause();
  },
  async seek(seconds) {
    (await player()).TrackPlayer.seek(seconds);
  },
  async setVolume(volume) {
    board.volume = volume;
    (await player()).TrackPlayer.setVolume(volume * 100);
  },
  async reset() {
    const { PlayerQueue, TrackPlayer, list } = await player();
    TrackPlayer.pause();
    // Loading the emptied list takes the old tracks out of the player.
    for (const { id } of board.queue) PlayerQueue.removeTrackFromPlaylist(list, id);
    PlayerQueue.loadPlaylist(list);
    board.empty();
  },
};

export const audio: Audio = Object.assign(board, operations);
