import { queryOptions, useQuery } from '@tanstack/react-query';
import { queryClient } from '@/api/queryClient';
import { CACHE_ONLY_OPTION, queryKeyRegistry } from '@/api/queryKeys';
import type { NearbyServiceCategory } from '@/api/rest/nearby.types';
import { appStorage } from '@/core/appStorage';
import { now } from '@/core/clock';
import { dayjs } from '@/core/date';
import { createSerialQueue } from '@/core/serialQueue';
import { createSessionGuard } from '@/core/session';
import { type NearbyPlace, placeIdOf } from '../places';
import { listKey } from './listKeys';

/**
 * Lists that the phone stores, one for each category. They are deleted when somebody else signs in. `name`: the first
 * part of their query key.
 */
function storedLists<Row>(kind: Parameters<typeof listKey>[0], name: string) {
  const read = async (category: NearbyServiceCategory) =>
    (await appStorage.getLocalStorageItem<Row[]>(listKey(kind, category))) ?? [];
  const query = (category: NearbyServiceCategory) =>
    queryOptions({ queryKey: [name, category], queryFn: () => read(category), ...CACHE_ONLY_OPTION });
  const enqueue = createSerialQueue();
  return {
    query,
    /**
     * Updates run one after the other, each on the stored list. Nothing is written if `change` returns the same list.
     */
    update: (category: NearbyServiceCategory, change: (rows: Row[]) => Row[]) => {
      const guardSession = createSessionGuard();
      return enqueue(async () => {
        const storedRows = await guardSession(read(category));
        const rows = change(storedRows);
        if (rows === storedRows) return;
        await guardSession(appStorage.setLocalStorageItem(listKey(kind, category), rows));
        queryClient.setQueryData(query(category).queryKey, rows);
      });
    },
  };
}

/** A place from a search. `date`: the day on which it was chosen, "3. 05". */
type RecentSearchEntry = { item: NearbyPlace; date: string };

const recentSearches = storedLists<RecentSearchEntry>('recentSearch', queryKeyRegistry.RECENT_SEARCH_LIST);
/** The favourites, oldest first. */
export const favorites = storedLists<NearbyPlace>('favorites', queryKeyRegistry.FAVORITES_LIST);

export const useRecentSearchList = (category: NearbyServiceCategory) => useQuery(recentSearches.query(category));
export const useFavoritesList = (category: NearbyServiceCategory) => useQuery(favorites.query(category));

const isNoneOf = (ids: readonly number[]) => (entry: RecentSearchEntry) => !ids.includes(placeIdOf(entry.item));

/** Puts a place at the top of the recent searches. Never fails: the user goes on even if nothing could be stored. */
export const rememberSearch = (category: NearbyServiceCategory, item: NearbyPlace) =>
  recentSearches
    .update(category, (entries) => [
      { item, date: dayjs(now()).format('M. DD') },
      ...entries.filter(isNoneOf([placeIdOf(item)])),
    ])
    .catch(() => {});

export const forgetSearches = (category: NearbyServiceCategory, ids: readonly number[]) =>
  recentSearches.update(category, (entries) => entries.filter(isNoneOf(ids)));
