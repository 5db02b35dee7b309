import { useRef, useState } from 'react';
import { push, returnTo } from '@/core/navigation';
import type { DrivingAgentLocation } from '../places/drivingAgentLocation';
import type { PlaceKind } from '../routes';

/**
 * The trip that the user chooses on the map's screen. As soon as its arrival is chosen, the offer opens. `depart`
 * receives a departure that is chosen by name.
 */
export function useTrip(
  departureLocation: DrivingAgentLocation | undefined,
  depart: (found: DrivingAgentLocation) => unknown,
) {
  const [waypointLocation, setWaypoint] = useState<DrivingAgentLocation>();
  /** For callbacks that other screens call later: they need the places as they are then. */
  const latest = useRef({ departureLocation, waypointLocation });
  latest.current = { departureLocation, waypointLocation };

  const backHere = (take: (found: DrivingAgentLocation) => unknown) => (found: DrivingAgentLocation) => {
    returnTo('MainBottomTab');
    take(found);
  };
  const search = (type: PlaceKind, take: (found: DrivingAgentLocation) => unknown) =>
    push('DrivingAgentSearchLocation', { type, isShowBookmarkBar: true, onSelectLocation: backHere(take) });
  const openOffer = (start: DrivingAgentLocation, arrivalLocation: DrivingAgentLocation) =>
    push('DrivingAgentStartCall', { ...latest.current, departureLocation: start, arrivalLocation });
  const callTo = (arrivalLocation: DrivingAgentLocation) => {
    const start = latest.current.departureLocation;
    if (start) return openOffer(start, arrivalLocation);
    // Without the phone's position there is no departure yet: the user chooses one first.
    return search('DEPARTURE', (found) => {
      depart(found);
      openOffer(found, arrivalLocation);
    });
  };
  return {
    waypointLocation,
    setWaypoint,
    callTo,
    search,
    chooseFavorite: () => push('DrivingAgentBookmarkLocationList', { onSelectLocation: backHere(callTo) }),
  };
}
