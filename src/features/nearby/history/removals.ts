import type { NearbyServiceCategory } from '@/api/rest/nearby.types';
import { carryOut, type Write } from '@/api/write';
import { liking } from '../likes';
import { type NearbyPlace, placeIdOf } from '../places';
import { forgetSearches } from './storedLists';

type Removal = { category: NearbyServiceCategory; places: NearbyPlace[] };

/** Removes places from the recent searches. */
export const forgetting: Write<Removal, unknown> = {
  repeats: true,
  send: ({ category, places }) => forgetSearches(category, places.map(placeIdOf)),
};

const unliking = { ...liking, changes: [] };

/** Removes places from the favourites. The lists load again once, after the last one. */
export const unlikingAll: Write<Removal, unknown> = {
  repeats: true,
  send: async ({ category, places }) => {
    const ends = places.map((place) => carryOut(unliking, { category, place, isLike: false }));
    // All of them are tried before a failure is shown.
    await Promise.allSettled(ends);
    await Promise.all(ends);
  },
  changes: liking.changes,
};
