import { useQuery } from '@tanstack/react-query';
import { useMemo, useRef } from 'react';
import { queryClient } from '@/api/queryClient';
import { queryKeyRegistry } from '@/api/queryKeys';
import type { NearbyServiceListParams } from '@/api/rest/nearby.types';
import { nearbyServiceApi } from '../nearbyServiceApi';
import { type NearbyPlace, placeIdOf } from '../places';
import { filterPlaces, isAlmostSame, listParams, type PlaceSearch } from './listParams';

const { GAS_STATION_LIST, CAR_SERVICE_SHOP_LIST } = queryKeyRegistry;

/** The server may list a place twice. */
const withoutDoubles = (places: NearbyPlace[]) => [
  ...new Map(places.map((place) => [placeIdOf(place), place])).values(),
];

/**
 * Returns the parameters to load with: the new ones, or, while a list loads for almost the same position, still those of
 * that list. The phone reads its exact position seconds after a recent one, and on a slow line the large list would then
 * start again from its beginning.
 */
function useParamsAfterLoad(queryName: string, newParams: NearbyServiceListParams) {
  const lastParams = useRef(newParams);
  const { data, fetchStatus } = queryClient.getQueryState([queryName, lastParams.current]) ?? {};
  const isLoading = data === undefined && fetchStatus === 'fetching';
  if (!isLoading || !isAlmostSame(lastParams.current, newParams)) lastParams.current = newParams;
  return lastParams.current;
}

/** The places of a category, around a position or with a name. The nearest comes first. */
export function useFetchNearbyServiceList(search: PlaceSearch, isEnabled: boolean) {
  const { category, filters } = search;
  const isFuel = category === '주유소';
  const queryName = isFuel ? GAS_STATION_LIST : CAR_SERVICE_SHOP_LIST;
  const params = useParamsAfterLoad(queryName, listParams(search));
  const query = useQuery({
    queryKey: [queryName, params] as const,
    // The signal ends the request when the user searches for something else. Each typed letter is a search: on a slow
    // line, the large replies to the first letters would hold up the last one until it times out.
    queryFn: async ({ signal }): Promise<NearbyPlace[]> => {
      const rows = withoutDoubles(
        isFuel
          ? await nearbyServiceApi.getGasStationList(params, signal)
          : await nearbyServiceApi.getCarServiceShopList(params, signal),
      );
      // Without a position the server takes one of its own, and the distances are not those to the user.
      return params.latitude === undefined ? rows.map((row) => ({ ...row, distance: undefined })) : rows;
    },
    enabled: isEnabled,
    // Otherwise list and map would be empty for a moment each time the phone has read its position again.
    placeholderData: (previousPlaces, query) =>
      query && isAlmostSame(query.queryKey[1], params) ? previousPlaces : undefined,
  });
  // The query drops the placeholder when it fails: the places then stay until the connection is back.
  const lastLoad = useRef({ params, places: query.data });
  if (query.data || !isAlmostSame(lastLoad.current.params, params)) lastLoad.current = { params, places: query.data };
  const { places } = lastLoad.current;
  const { isLoadingError, failureCount, refetch } = query;
  const list = useMemo(
    () => ({ data: places && filterPlaces(places, filters), isLoadingError, refetch }),
    [places, filters, isLoadingError, refetch],
  );
  return {
    list,
    /** All places that the server has sent, before the phone filters them. */
    places,
    /** Whether the places have loaded or the first try has failed. */
    isSettled: places !== undefined || isLoadingError || failureCount > 0,
  };
}

/** The filtered places and the state of their query. The object stays the same until something in it changes. */
export type PlaceList = ReturnType<typeof useFetchNearbyServiceList>['list'];
