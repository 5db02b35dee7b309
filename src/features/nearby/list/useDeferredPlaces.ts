import { useDeferredValue, useMemo } from 'react';
import type { NearbyServiceCategory } from '@/api/rest/nearby.types';
import type { Filters } from '../filters/filters';
import type { PlaceList } from './useFetchNearbyServiceList';

type CategoryPlaces = { category: NearbyServiceCategory; filters?: Filters; data: PlaceList['data'] };
/** For the first render. The category does not matter, because there are no places yet. */
const NO_PLACES: CategoryPlaces = { category: '주유소', data: undefined };

/**
 * The places for the rows, a moment late: React renders them between the frames, so that sheet and map keep moving.
 * `isFirstDrawPending`: places have loaded, but the first rows are still being rendered.
 */
export function useDeferredPlaces(category: NearbyServiceCategory, list: PlaceList, filters?: Filters) {
  const { data, isLoadingError, refetch } = list;
  const latest = useMemo((): CategoryPlaces => ({ category, filters, data }), [category, filters, data]);
  const deferredPlaces = useDeferredValue(latest, NO_PLACES);
  return { ...deferredPlaces, isLoadingError, refetch, isFirstDrawPending: !!data && !deferredPlaces.data };
}
