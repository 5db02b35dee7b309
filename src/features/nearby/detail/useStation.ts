import { useQuery } from '@tanstack/react-query';
import { queryKeyRegistry } from '@/api/queryKeys';
import type { CarServiceShop, NearbyServiceCategory } from '@/api/rest/nearby.types';
import { useRefetchOnForeground } from '@/core/useRefetchOnFocus';
import { nearbyServiceApi } from '../nearbyServiceApi';
import { type NearbyPlace, placeIdOf } from '../places';

/**
 * The present state of a station that charges cars or sells hydrogen. It loads again when the user opens the station or
 * comes back to the app.
 */
export function useStation(id: number, isEnabled = true) {
  // The server requires a position, but finds the station by its id alone.
  const params = { searchMode: 'location', latitude: '0', longitude: '0', carServiceShopId: id } as const;
  const query = useQuery({
    queryKey: [queryKeyRegistry.CAR_SERVICE_SHOP_LIST, params],
    queryFn: () => nearbyServiceApi.getCarServiceShopList(params),
    select: ([station]) => station,
    enabled: isEnabled,
  });
  useRefetchOnForeground(query, isEnabled);
  return query;
}

/**
 * The place, for a hydrogen station with the present price and number of waiting cars: the record of a favourite or of
 * a recent search has those of the day on which it was stored.
 */
export function useUpToDatePlace(category: NearbyServiceCategory, place: NearbyPlace): NearbyPlace {
  const isHydrogen = category === '수소차';
  const liveStation = useStation(placeIdOf(place), isHydrogen).data;
  if (!isHydrogen || !liveStation) return place;
  const storedStation = place as CarServiceShop;
  return {
    ...storedStation,
    // For a single station the server may send null: only its list of hydrogen stations is sure to have the two.
    curHydroInfo: liveStation.curHydroInfo ?? storedStation.curHydroInfo,
    price: liveStation.price ?? storedStation.price,
  };
}
