import { useQuery } from '@tanstack/react-query';
import { queryKeyRegistry } from '@/api/queryKeys';
import { useIsRegistered } from '../account';
import { drivingAgentApi } from '../drivingAgentApi';
import type { FavoritePlaceRecord, FavoritePlaceType } from '../drivingAgentApi.types';

const { DRIVING_AGENT_FAVORITE_PLACE, DRIVING_AGENT_RECENT_SEARCH_KEYWORD, RECENT_CALL_LOCATION_LIST } =
  queryKeyRegistry;

const byKind = (places: FavoritePlaceRecord[]) => ({
  home: places.find(({ placeType }) => placeType === 'HOME'),
  office: places.find(({ placeType }) => placeType === 'OFFICE'),
  etc: places.filter(({ placeType }) => placeType === 'ETC'),
});

export const useDrivingAgentFavoritePlace = (placeTypes: FavoritePlaceType[]) =>
  useQuery({
    queryKey: [DRIVING_AGENT_FAVORITE_PLACE, { placeTypes }],
    queryFn: async () => (await drivingAgentApi.getDrivingAgentFavoritePlace(placeTypes)).payload,
    select: byKind,
    enabled: useIsRegistered(),
  });

export const useDrivingAgentRecentSearchKeyword = () =>
  useQuery({
    queryKey: [DRIVING_AGENT_RECENT_SEARCH_KEYWORD],
    queryFn: async () => (await drivingAgentApi.getDrivingAgentRecentSearchKeyword()).payload,
    enabled: useIsRegistered(),
  });

/** The latest places of arrival. */
export function useRecentCallLocationList() {
  const params = { locationType: 'ARRIVAL', limit: 3 } as const;
  return useQuery({
    queryKey: [RECENT_CALL_LOCATION_LIST, params],
    queryFn: async () => (await drivingAgentApi.getRecentCallLocationList(params)).payload.locations,
    enabled: useIsRegistered(),
  });
}
