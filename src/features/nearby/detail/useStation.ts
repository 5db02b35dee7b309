import { queryOptions, useQuery } from '@tanstack/react-query';
import { useMemo } from 'react';
import { queryKeyRegistry } from '@/api/queryKeys';
import type { CarServiceShop, NearbyServiceCategory } from '@/api/rest/nearby.types';
import { useRefetchOnForeground } from '@/core/useRefetchOnFocus';
import { nearbyServiceApi } from '../nearbyServiceApi';
import { type NearbyPlace, placeIdOf } from '../places';

/** A single shop or station, wherever it is. `data` is undefined if the server no longer has it. */
export function stationQuery(id: number) {
  // The server requires a position, but finds the station by its id alone.
  const params = { searchMode: 'location', latitude: '0', longitude: '0', carServiceShopId: id } as const;
  return queryOptions({
    queryKey: [queryKeyRegistry.CAR_SERVICE_SHOP_LIST, params],
    queryFn: () => nearbyServiceApi.getCarServiceShopList(params),
    select: ([station]) => station,
  });
}

/** Whether the places have a state that changes by the minute: free chargers or waiting cars. */
export const hasStationState = (category: NearbyServiceCategory) => category === '전기차' || category === '수소차';

/**
 * The present state of a station that charges cars or sells hydrogen. It loads again when the user opens the station or
 * comes back to the app.
 */
export function useStation(id: number, isEnabled = true) {
  const query = useQuery({ ...stationQuery(id), enabled: isEnabled });
  useRefetchOnForeground(query, isEnabled);
  return query;
}

/**
 * The place, for a station with its present state: the record of a favourite or of a recent search has that of the day
 * on which it was stored.
 */
export function useUpToDatePlace<Place extends NearbyPlace | undefined>(category: NearbyServiceCategory, place: Place) {
  const isStation = hasStationState(category) && place !== undefined;
  const liveStation = useStation(place ? placeIdOf(place) : 0, isStation).data;
  return useMemo((): Place => {
    if (!isStation || !liveStation) return place;
    const storedStation = place as CarServiceShop;
    return {
      ...place,
      // For a single station the server may send null: only its list of hydrogen stations is sure to have the two.
      curHydroInfo: liveStation.curHydroInfo ?? storedStation.curHydroInfo,
      price: liveStation.price ?? storedStation.price,
      curChargerInfo: liveStation.curChargerInfo ?? storedStation.curChargerInfo,
    };
  }, [isStation, liveStation, place]);
}
