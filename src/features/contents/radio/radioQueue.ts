import type { ContentsItem } from '@/api/rest/contents.types';
import { audio } from '@/platform/audio';
import type { Track } from '@/platform/audio.types';
import { placeNames } from '../cards/contentsLabels';

/** The episodes as tracks for the player, oldest first. Lists show the newest first. */
export const radioTracks = (episodes: readonly ContentsItem[]): Track[] =>
  episodes
    .map((episode) => ({
      id: String(episode.contents_id),
      url: episode.mp3_src?.[0] ?? '',
      title: episode.title,
      // Shown below the title, by the app and by the phone's own controls.
      artist: placeNames(episode),
      artwork: episode.thumbnail ?? undefined,
    }))
    .reverse();

const isQueued = (tracks: readonly Track[]) =>
  tracks.length === audio.queue.length && tracks.every(({ id }, index) => id === audio.queue[index]?.id);

async function play(tracks: Track[], id: string) {
  // After episodes have been added or removed, the same index in the old queue would be another episode.
  if (!isQueued(tracks)) {
    if (audio.queue.length > 0) await audio.reset();
    await audio.add(tracks);
  }
  const index = tracks.findIndex((track) => track.id === id);
  if (index !== audio.activeIndex) await audio.skip(index);
  await audio.play();
}

let lastCall = 0;
let lastPlayback = Promise.resolve();

/**
 * Plays an episode. Calls run one after the other, because each may fill the player's queue. Of several waiting calls
 * only the last one plays.
 */
export function playEpisode(tracks: Track[], id: string) {
  lastCall += 1;
  const thisCall = lastCall;
  lastPlayback = lastPlayback.then(() => (thisCall === lastCall ? play(tracks, id) : undefined)).catch(() => {});
  return lastPlayback;
}
