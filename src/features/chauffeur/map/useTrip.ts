import { useEffect, useRef, useState } from 'react';
import { push, returnTo } from '@/core/navigation';
import { openWhenReady } from '@/core/openWhenReady';
import { position } from '@/platform/position';
import type { DrivingAgentLocation } from '../places/drivingAgentLocation';
import type { PlaceKind } from '../routes';
import { phonePlace } from './useMapPin';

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
  /** For a user who chooses the arrival first: called when the map knows the departure. */
  const goOn = useRef(() => {});
  const hasDeparture = !!departureLocation;
  useEffect(() => {
    if (hasDeparture) goOn.current();
  }, [hasDeparture]);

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
    return openWhenReady(async (isWanted) => {
      const departureKnown = new Promise<void>((end) => {
        goOn.current = end;
      });
      const locate = async () => {
        const here = await position.current({ isQuiet: true });
        return here ? phonePlace(here) : undefined;
      };
      const located = await Promise.race([locate(), departureKnown]);
      if (!isWanted()) return;
      const found = latest.current.departureLocation ?? located;
      if (found) return openOffer(found, arrivalLocation);
      // Without the phone's position the user chooses the departure first.
      search('DEPARTURE', (chosen) => {
        depart(chosen);
        openOffer(chosen, arrivalLocation);
      });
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
