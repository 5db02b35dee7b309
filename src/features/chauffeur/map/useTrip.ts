import { useEffect, useRef, useState } from 'react';
import { push, returnTo } from '@/core/navigation';
import { openWhenReady } from '@/core/openWhenReady';
import { position } from '@/platform/position';
import type { DrivingAgentLocation } from '../places/drivingAgentLocation';
import type { PlaceKind } from '../routes';
import { isRough, placeAtPosition } from './useMapPin';

/**
 * The trip that the user chooses on the map's screen. As soon as the user has chosen the arrival, the offer opens.
 * `setDeparture` receives a departure that the user has searched for.
 */
export function useTrip(
  departureLocation: DrivingAgentLocation | undefined,
  setDeparture: (departure: DrivingAgentLocation) => unknown,
) {
  const [waypointLocation, setWaypoint] = useState<DrivingAgentLocation>();
  /** For callbacks that other screens call later: they need the places as they are then. */
  const latestPlaces = useRef({ departureLocation, waypointLocation });
  latestPlaces.current = { departureLocation, waypointLocation };
  /** Called as soon as the map knows the departure: the user may have chosen the arrival before. */
  const onDepartureKnown = useRef(() => {});
  const hasDeparture = !!departureLocation;
  useEffect(() => {
    if (hasDeparture) onDepartureKnown.current();
  }, [hasDeparture]);

  const returnAndSelect = (onSelect: (place: DrivingAgentLocation) => unknown) => (place: DrivingAgentLocation) => {
    returnTo('MainBottomTab');
    onSelect(place);
  };
  const openSearch = (type: PlaceKind, onSelect: (place: DrivingAgentLocation) => unknown) =>
    push('DrivingAgentSearchLocation', { type, isShowBookmarkBar: true, onSelectLocation: returnAndSelect(onSelect) });
  const openOffer = (departure: DrivingAgentLocation, arrival: DrivingAgentLocation) =>
    push('DrivingAgentStartCall', {
      departureLocation: departure,
      waypointLocation: latestPlaces.current.waypointLocation,
      arrivalLocation: arrival,
    });
  const selectArrival = (arrivalLocation: DrivingAgentLocation) => {
    const departure = latestPlaces.current.departureLocation;
    if (departure) return openOffer(departure, arrivalLocation);
    return openWhenReady(async (isWanted) => {
      const departureKnown = new Promise<void>((resolve) => {
        onDepartureKnown.current = resolve;
      });
      const locate = async () => {
        const phonePosition = await position.current({ isQuiet: true });
        return phonePosition && !isRough(phonePosition) ? placeAtPosition(phonePosition) : undefined;
      };
      const phonePlace = await Promise.race([locate(), departureKnown]);
      if (!isWanted()) return;
      const departure = latestPlaces.current.departureLocation ?? phonePlace;
      if (departure) return openOffer(departure, arrivalLocation);
      // Without the phone's position, the user has to search for the departure first.
      openSearch('DEPARTURE', (departure) => {
        setDeparture(departure);
        openOffer(departure, arrivalLocation);
      });
    });
  };
  return {
    waypointLocation,
    setWaypoint,
    selectArrival,
    openSearch,
    openFavorites: () => push('DrivingAgentBookmarkLocationList', { onSelectLocation: returnAndSelect(selectArrival) }),
  };
}
