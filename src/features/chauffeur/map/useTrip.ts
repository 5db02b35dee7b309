import { useRef, useState } from 'react';
import { push, returnTo } from '@/core/navigation';
import type { DrivingAgentLocation } from '../places/drivingAgentLocation';
import type { PlaceKind } from '../routes';

/** The trip that begins on the map: its places are searched for, and with the last one its offer opens. */
export function useTrip(departureLocation: DrivingAgentLocation | undefined) {
  const [waypointLocation, setWaypoint] = useState<DrivingAgentLocation>();
  /** The callbacks of open screens ask for the places of their moment. */
  const latest = useRef({ departureLocation, waypointLocation });
  latest.current = { departureLocation, waypointLocation };

  const callTo = (arrivalLocation: DrivingAgentLocation) => {
    const { departureLocation: start, ...rest } = latest.current;
    if (start) push('DrivingAgentStartCall', { departureLocation: start, arrivalLocation, ...rest });
  };
  const backHere = (take: (found: DrivingAgentLocation) => unknown) => (found: DrivingAgentLocation) => {
    returnTo('MainBottomTab');
    take(found);
  };
  return {
    waypointLocation,
    setWaypoint,
    callTo,
    search: (type: PlaceKind, take: (found: DrivingAgentLocation) => unknown) =>
      push('DrivingAgentSearchLocation', { type, isShowBookmarkBar: true, onSelectLocation: backHere(take) }),
    chooseFavorite: () => push('DrivingAgentBookmarkLocationList', { onSelectLocation: backHere(callTo) }),
  };
}
