import { useState } from 'react';
import type { NearbyServiceCategory } from '@/api/rest/nearby.types';
import { useHasPaused } from '@/core/useHasPaused';
import { useRefetchWhenSeen } from '@/core/useRefetchOnFocus';
import { useServiceFilters } from '../filters/useServiceFilters';
import { useFetchNearbyServiceList } from '../list/useFetchNearbyServiceList';
import { useLoadingIndicator } from './useLoadingIndicator';
import { usePresentFavorites } from './usePresentFavorites';
import { useSearchPosition } from './useSearchPosition';

/** Milliseconds without a new letter, after which the user has probably typed the whole name. */
const TYPING_PAUSE = 250;

/** The places of the selected category, and everything that selects them: category, name, position and filters. */
export function useNearbyPlaces(initialCategory: NearbyServiceCategory) {
  const [category, setCategory] = useState(initialCategory);
  const [name, setName] = useState('');
  const search = useSearchPosition();
  const filterState = useServiceFilters(category);
  // Without a position the server would take another one and list the places around it. A name can be searched at once.
  const isSearchable = useHasPaused(name, TYPING_PAUSE) && (search.isSettled || name !== '');
  const { list, places, isSettled } = useFetchNearbyServiceList(
    { category, name, position: search.position, filters: filterState.filters },
    isSearchable,
  );
  const loadingIndicator = useLoadingIndicator(isSettled);
  // A shop may have closed meanwhile, or a charger may be free now.
  useRefetchWhenSeen(list, isSearchable);

  /** Whether the map shows the favourites in place of the list. */
  const [isFavorites, setIsFavorites] = useState(false);
  const favorites = usePresentFavorites(category, { places, location: search.location, isShown: isFavorites });

  return {
    category,
    setCategory,
    name,
    setName,
    search,
    filterState,
    list,
    places,
    loadingIndicator,
    favorites,
    isFavorites,
    setIsFavorites,
  };
}

export type NearbyPlaces = ReturnType<typeof useNearbyPlaces>;
