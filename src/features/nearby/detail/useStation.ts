import { useQuery } from '@tanstack/react-query';
import { queryKeyRegistry } from '@/api/queryKeys';
import type { CarServiceShop, NearbyServiceCategory } from '@/api/rest/nearby.types';
import { useRefetchOnForeground } from '@/core/useRefetchOnFocus';
import { nearbyServiceApi } from '../nearbyServiceApi';
import { type NearbyPlace, placeIdOf } from '../places';

/** The present state of a charging station, loaded again each time the user opens the station or comes back to it. */
export function useStation(id: number, isWanted = true) {
  // The server requires a position here too, but does not use it.
  const params = { searchMode: 'location', latitude: '0', longitude: '0', carServiceShopId: id } as const;
  const query = useQuery({
    queryKey: [queryKeyRegistry.CAR_SERVICE_SHOP_LIST, params],
    queryFn: () => nearbyServiceApi.getCarServiceShopList(params),
    enabled: isWanted,
  });
  useRefetchOnForeground(query, isWanted);
  return query;
}

/**
 * A place as it is shown: a hydrogen station with its present price and waiting cars. The record of a favourite or a
 * recent search has those of the day on which it was stored.
 */
export function useWithPresentNumbers(category: NearbyServiceCategory, place: NearbyPlace): NearbyPlace {
  const isHydrogen = category === '수소차';
  const newest = useStation(placeIdOf(place), isHydrogen).data?.[0];
  if (!isHydrogen || !newest) return place;
  const stored = place as CarServiceShop;
  const { curHydroInfo = stored.curHydroInfo, price = stored.price } = newest;
  return { ...stored, curHydroInfo, price };
}
