import { queryOptions, useQuery } from '@tanstack/react-query';
import { queryClient } from '@/api/queryClient';
import { queryKeyRegistry } from '@/api/queryKeys';
import type { CallLocationRecord } from '@/core/drivingAgentCall.types';
import { openWhenReady } from '@/core/openWhenReady';
import { loadIsRegistered, useIsRegistered } from '../account';
import { showChauffeurError } from '../chauffeurError';
import { drivingAgentApi } from '../drivingAgentApi';
import type { FavoritePlaceRecord, FavoritePlaceType } from '../drivingAgentApi.types';

const { DRIVING_AGENT_FAVORITE_PLACE, DRIVING_AGENT_RECENT_SEARCH_KEYWORD, RECENT_CALL_LOCATION_LIST } =
  queryKeyRegistry;

const byKind = (places: FavoritePlaceRecord[]) => ({
  home: places.find(({ placeType }) => placeType === 'HOME'),
  office: places.find(({ placeType }) => placeType === 'OFFICE'),
  etc: places.filter(({ placeType }) => placeType === 'ETC'),
});

const favoritePlaces = (placeTypes: FavoritePlaceType[]) =>
  queryOptions({
    queryKey: [DRIVING_AGENT_FAVORITE_PLACE, { placeTypes }],
    queryFn: async () => (await drivingAgentApi.getDrivingAgentFavoritePlace(placeTypes)).payload,
  });

export const useDrivingAgentFavoritePlace = (placeTypes: FavoritePlaceType[]) =>
  useQuery({ ...favoritePlaces(placeTypes), select: byKind, enabled: useIsRegistered() });

/**
 * For the chip of home or office: waits until the saved places have loaded, then calls `open` with that place, or without
 * one if it is not saved.
 */
export const withSavedPlace = (kind: 'HOME' | 'OFFICE', open: (place?: FavoritePlaceRecord) => unknown) =>
  openWhenReady(async (isWanted) => {
    const loadPlaces = async () =>
      (await loadIsRegistered()) ? queryClient.ensureQueryData(favoritePlaces(['HOME', 'OFFICE'])) : [];
    const places = await loadPlaces().catch(() => undefined);
    if (isWanted()) await (places ? open(places.find(({ placeType }) => placeType === kind)) : showChauffeurError());
  });

export const useDrivingAgentRecentSearchKeyword = () =>
  useQuery({
    queryKey: [DRIVING_AGENT_RECENT_SEARCH_KEYWORD],
    queryFn: async () => (await drivingAgentApi.getDrivingAgentRecentSearchKeyword()).payload,
    enabled: useIsRegistered(),
  });

const isSameArrival = (first: CallLocationRecord, second: CallLocationRecord) =>
  first.name === second.name && first.address === second.address;

/** The latest places of arrival. The server may send a place once for each ride there. */
export function useRecentCallLocationList() {
  const params = { locationType: 'ARRIVAL', limit: 3 } as const;
  return useQuery({
    queryKey: [RECENT_CALL_LOCATION_LIST, params],
    queryFn: async () => (await drivingAgentApi.getRecentCallLocationList(params)).payload.locations,
    select: (places) =>
      places.filter((place, index) => places.findIndex((other) => isSameArrival(other, place)) === index),
    enabled: useIsRegistered(),
  });
}
