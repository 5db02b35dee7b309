import { useQuery } from '@tanstack/react-query';
import { useMemo, useState } from 'react';
import type { NearbyServiceCategory } from '@/api/rest/nearby.types';
import { useRefetchWhenSeen } from '@/core/useRefetchOnFocus';
import { useServiceFilters } from '../filters/useServiceFilters';
import { useFavoritesList } from '../history/storedLists';
import { likesQuery, useAddLikesToFavorites } from '../likes';
import { useFetchNearbyServiceList } from '../list/useFetchNearbyServiceList';
import { placeIdOf } from '../places';
import { useLoadingIndicator } from './useLoadingIndicator';
import { useSearchPosition } from './useSearchPosition';

/** The places of the selected category, and everything that selects them: category, name, position and filters. */
export function useNearbyPlaces(initialCategory: NearbyServiceCategory) {
  const [category, setCategory] = useState(initialCategory);
  const [name, setName] = useState('');
  const search = useSearchPosition();
  const filterState = useServiceFilters(category);
  // Without a position the server would take another one and list the places around it. A name can be searched at once.
  const isSearchable = search.isSettled || name !== '';
  const { list, places, isSettled } = useFetchNearbyServiceList(
    { category, name, position: search.position, filters: filterState.filters },
    isSearchable,
  );
  const loadingIndicator = useLoadingIndicator(isSettled);
  const { data: likes } = useQuery(likesQuery(category));
  useAddLikesToFavorites(category, likes, places);

  // A shop may have closed meanwhile, or a charger may be free now.
  useRefetchWhenSeen(list, isSearchable);

  const storedFavorites = useFavoritesList(category).data;
  // The map shows prices and free chargers: a stored favourite has those of the day on which it was stored.
  const favorites = useMemo(
    () =>
      storedFavorites?.map((favorite) => places?.find((place) => placeIdOf(place) === placeIdOf(favorite)) ?? favorite),
    [storedFavorites, places],
  );

  return {
    category,
    setCategory,
    name,
    setName,
    search,
    filterState,
    list,
    loadingIndicator,
    favorites,
  };
}

export type NearbyPlaces = ReturnType<typeof useNearbyPlaces>;
