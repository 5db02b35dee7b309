import { useDeferredValue, useMemo } from 'react';
import type { NearbyServiceCategory } from '@/api/rest/nearby.types';
import type { PlaceList } from './useFetchNearbyServiceList';

type Shown = { category: NearbyServiceCategory; data: PlaceList['data'] };
const NOT_YET: Shown = { category: '주유소', data: undefined };

/** The places for the rows, a moment late: React draws them between the frames, so that sheet and map keep moving. */
export function useShownPlaces(category: NearbyServiceCategory, list: PlaceList) {
  const { data, isLoadingError, refetch } = list;
  const latest = useMemo((): Shown => ({ category, data }), [category, data]);
  const shown = useDeferredValue(latest, NOT_YET);
  return { ...shown, isLoadingError, refetch, isOnItsWay: !!data && !shown.data };
}
