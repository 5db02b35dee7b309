import { useQuery } from '@tanstack/react-query';
import { queryKeyRegistry } from '@/api/queryKeys';
import { useRefetchOnForeground } from '@/core/useRefetchOnFocus';
import { useIsRegistered } from '../account';
import { drivingAgentApi } from '../drivingAgentApi';
import type { StandardPriceQuery } from '../drivingAgentApi.types';
import type { Trip } from '../routes';

/** The price of a normal call for this trip, and the length of the trip. */
export function useDrivingAgentCallStandardPrice({ departureLocation, waypointLocation, arrivalLocation }: Trip) {
  const params: StandardPriceQuery = {
    startLatitude: departureLocation.latitude,
    startLongitude: departureLocation.longitude,
    startAddress: departureLocation.address,
    stop1Latitude: waypointLocation?.latitude,
    stop1Longitude: waypointLocation?.longitude,
    stop1Address: waypointLocation?.address,
    endLatitude: arrivalLocation.latitude,
    endLongitude: arrivalLocation.longitude,
    endAddress: arrivalLocation.address,
  };
  const enabled = useIsRegistered();
  const price = useQuery({
    queryKey: [queryKeyRegistry.DRIVING_AGENT_CALL_STANDARD_PRICE, params],
    queryFn: async () => (await drivingAgentApi.getDrivingAgentStandardPrice(params)).payload,
    enabled,
  });
  // The price depends on the time of day: the user may open the offer before dinner, and call after midnight.
  useRefetchOnForeground(price, enabled);
  return price;
}
