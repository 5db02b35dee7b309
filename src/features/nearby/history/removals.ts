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

/** Removes places from the favourites. The lists load again only once, after the last removal. */
export const unlikingAll: Write<Removal, unknown> = {
  repeats: true,
  send: async ({ category, places }) => {
    const removals = places.map((place) => carryOut(unliking, { category, place, isLike: false }));
    // All removals are tried before a failure is shown.
    await Promise.allSettled(removals);
    await Promise.all(removals);
  },
  changes: liking.changes,
};
