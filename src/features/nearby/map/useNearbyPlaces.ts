import { useQuery } from '@tanstack/react-query';
import { useMemo, useState } from 'react';
import type { NearbyServiceCategory } from '@/api/rest/nearby.types';
import { useRefetchOnFocus, useRefetchOnForeground } from '@/core/useRefetchOnFocus';
import { useServiceFilters } from '../filters/useServiceFilters';
import { useFavoritesList } from '../history/storedLists';
import { likesQuery, useLikesAsFavorites } from '../likes';
import { useFetchNearbyServiceList } from '../list/useFetchNearbyServiceList';
import { placeIdOf } from '../places';
import { useReadyFlag } from './useReadyFlag';
import { useSearchPosition } from './useSearchPosition';

/** The places of the chosen category, with everything that decides which they are: name, position and filters. */
export function useNearbyPlaces(first: NearbyServiceCategory) {
  const [category, setCategory] = useState(first);
  const [name, setName] = useState('');
  const search = useSearchPosition();
  const filtering = useServiceFilters(category);
  // Without a position the server would list places around another one as the nearest. A name can be searched at once.
  const isWanted = search.isSettled || name !== '';
  const { list, found, isSettled } = useFetchNearbyServiceList(
    { category, name, position: search.position, filters: filtering.filters },
    isWanted,
  );
  const ready = useReadyFlag(isSettled);
  const { data: likes } = useQuery(likesQuery(category));
  useLikesAsFavorites(category, likes, found);

  useRefetchOnFocus(list, isWanted);
  // A shop may have closed while the app was in the background, or a charger may be free now.
  useRefetchOnForeground(list, isWanted);

  const stored = useFavoritesList(category).data;
  // The map shows prices and free chargers: a stored favourite has those of the day on which it was stored.
  const favorites = useMemo(
    () => stored?.map((place) => found?.find((one) => placeIdOf(one) === placeIdOf(place)) ?? place),
    [stored, found],
  );

  return {
    category,
    setCategory,
    name,
    setName,
    search,
    filtering,
    list,
    ready,
    favorites,
  };
}

export type NearbyPlaces = ReturnType<typeof useNearbyPlaces>;
