import { useDeferredValue, useMemo } from 'react';
import type { NearbyServiceCategory } from '@/api/rest/nearby.types';
import type { PlaceList } from './useFetchNearbyServiceList';

type Shown = { category: NearbyServiceCategory; data: PlaceList['data'] };
/** For the first drawing. The category does not matter: there are no places yet. */
const NOT_YET: Shown = { category: '주유소', data: undefined };

/**
 * The places for the rows, a moment late: React draws them between the frames, so that sheet and map keep moving.
 * `isNotDrawnYet`: places have loaded, but the first rows are still being drawn.
 */
export function useShownPlaces(category: NearbyServiceCategory, list: PlaceList) {
  const { data, isLoadingError, refetch } = list;
  const latest = useMemo((): Shown => ({ category, data }), [category, data]);
  const shown = useDeferredValue(latest, NOT_YET);
  return { ...shown, isLoadingError, refetch, isNotDrawnYet: !!data && !shown.data };
}
