import type { ContentsItem } from '@/api/rest/contents.types';
import { audio } from '@/platform/audio';
import type { Track } from '@/platform/audio.types';
import { placeNames } from '../cards/cardTexts';

/** The list shows the newest episode first, the queue plays the oldest first. */
export const radioTracks = (episodes: readonly ContentsItem[]): Track[] =>
  episodes
    .map((episode) => ({
      id: String(episode.contents_id),
      url: episode.mp3_src?.[0] ?? '',
      title: episode.title,
      artist: placeNames(episode),
      artwork: episode.thumbnail,
    }))
    .reverse();

const isQueued = (tracks: readonly Track[]) =>
  tracks.length === audio.queue.length && tracks.every(({ id }, index) => id === audio.queue[index]?.id);

async function play(tracks: Track[], id: string) {
  // Episodes have been published or withdrawn: the same place in the queue would be another one.
  if (!isQueued(tracks)) {
    if (audio.queue.length > 0) await audio.reset();
    await audio.add(tracks);
  }
  const index = tracks.findIndex((track) => track.id === id);
  if (index !== audio.activeIndex) await audio.skip(index);
  await audio.play();
}

let lastWish = 0;
let running = Promise.resolve();

/** One after the other, so that no two fill the queue; of several that wait only the last counts. */
export function playEpisode(tracks: Track[], id: string) {
  lastWish += 1;
  const wish = lastWish;
  running = running.then(() => (wish === lastWish ? play(tracks, id) : undefined)).catch(() => {});
  return running;
}
