import { useQuery } from '@tanstack/react-query';
import { UnreadableReply } from '@/api/envelopes';
import { queryKeyRegistry } from '@/api/queryKeys';
import { useRefetchOnForeground } from '@/core/useRefetchOnFocus';
import { useScreenStatus } from '@/core/useScreenStatus';
import { Toast } from '@/design-system/Toast';
import { useIsRegistered } from '../account';
import { showChauffeurError } from '../chauffeurError';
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
    queryFn: async () => {
      const { payload } = await drivingAgentApi.getDrivingAgentStandardPrice(params);
      if (payload.amount <= 0) throw new UnreadableReply('No ride is free');
      return payload;
    },
    enabled,
  });
  // The price depends on the time of day: the user may open the offer before dinner, and call after midnight.
  useRefetchOnForeground(price, enabled);
  return price;
}

/** Milliseconds after which a price is loaded again before a driver is called. */
const MAX_PRICE_AGE = 10 * 60_000;

/**
 * Returns a function to call before a driver is called. It resolves to true if the price that the user sees still holds.
 * Otherwise the new one shows, and the user hears why no driver is called.
 */
export function usePriceCheck(price: ReturnType<typeof useDrivingAgentCallStandardPrice>) {
  const { data: seenPrice, dataUpdatedAt, refetch } = price;
  const { isStillOnTop } = useScreenStatus();
  return async () => {
    if (Date.now() - dataUpdatedAt < MAX_PRICE_AGE) return true;
    const { data, isError } = await refetch({ cancelRefetch: false });
    if (!isError && data?.amount === seenPrice?.amount) return true;
    if (isError && isStillOnTop()) showChauffeurError();
    else if (isStillOnTop())
      Toast.info('manage', {
        text: '요금이 바뀌었어요.\n새 요금을 확인하고 다시 호출해 주세요.',
        hasIcon: false,
        onTop: true,
      });
    return false;
  };
}
