import type { NearbyServiceCategory } from '@/api/rest/nearby.types';
import { runWrite, type Write } from '@/api/write';
import { updateLike } from '../likes';
import { type NearbyPlace, placeIdOf } from '../places';
import { forgetSearches } from './storedLists';

type Removal = { category: NearbyServiceCategory; places: NearbyPlace[] };

/** Removes places from the recent searches. */
export const removeSearches: Write<Removal, unknown> = {
  canResend: true,
  send: ({ category, places }) => forgetSearches(category, places.map(placeIdOf)),
};

const removeWithoutReload = { ...updateLike, changes: [] };

/** Removes places from the favourites. The lists load again only once, after the last removal. */
export const removeFavorites: Write<Removal, unknown> = {
  canResend: true,
  send: async ({ category, places }) => {
    const removals = places.map((place) => runWrite(removeWithoutReload, { category, place, isLike: false }));
    // All removals are tried before a failure is shown.
    await Promise.allSettled(removals);
    await Promise.all(removals);
  },
  changes: updateLike.changes,
};
