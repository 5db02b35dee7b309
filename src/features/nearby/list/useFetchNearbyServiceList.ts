import { useQuery } from '@tanstack/react-query';
import { useMemo } from 'react';
import { queryKeyRegistry } from '@/api/queryKeys';
import { nearbyServiceApi } from '../nearbyServiceApi';
import type { NearbyPlace } from '../places';
import { type Asked, isAlmostSame, listParams, shownPlaces } from './listParams';

const { GAS_STATION_LIST, CAR_SERVICE_SHOP_LIST } = queryKeyRegistry;

/** The places of a category, around a position or with a name. The nearest comes first. */
export function useFetchNearbyServiceList(asked: Asked, isWanted: boolean) {
  const { category, name, filters } = asked;
  const params = listParams(asked);
  const isFuel = category === '주유소';
  const query = useQuery({
    queryKey: [isFuel ? GAS_STATION_LIST : CAR_SERVICE_SHOP_LIST, params] as const,
    queryFn: (): Promise<NearbyPlace[]> =>
      isFuel ? nearbyServiceApi.getGasStationList(params) : nearbyServiceApi.getCarServiceShopList(params),
    enabled: isWanted,
    // Otherwise list and map would be empty for a moment whenever the phone reads its position again.
    placeholderData: (before, query) => (query && isAlmostSame(query.queryKey[1], params) ? before : undefined),
  });
  const found = query.data;
  const { isLoadingError, failureCount, refetch } = query;
  const list = useMemo(
    () => ({ data: found && shownPlaces(found, { category, name, filters }), isLoadingError, refetch }),
    [found, category, name, filters, isLoadingError, refetch],
  );
  return {
    list,
    /** All places of the answer, before the phone filters them. */
    found,
    /** Whether the answer is there or the first try has failed. */
    isSettled: found !== undefined || isLoadingError || failureCount > 0,
  };
}

/** The places and whether they have loaded. The object stays the same until something in it changes. */
export type PlaceList = ReturnType<typeof useFetchNearbyServiceList>['list'];
