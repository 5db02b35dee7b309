import { type RefObject, useCallback, useEffect, useRef, useState } from 'react';
import { retryUntilAnswered } from '@/api/recovery';
import { getAddressInfo } from '@/api/rest/mapLookup';
import { useLocation } from '@/core/useLocation';
import { Toast } from '@/design-system/Toast';
import type { Place } from '@/platform/position.types';
import type { FromChauffeurMap } from '../mapMessages.types';
import type { DrivingAgentLocation } from '../places/drivingAgentLocation';
import type { ChauffeurMapHandle } from './ChauffeurMap';
import { drivingAgentWebviewBridgeHandler as bridge, draggedPlace } from './mapMessages';

type Dragged = FromChauffeurMap['DRAG_MAP'];
type Props = {
  map: RefObject<ChauffeurMapHandle | null>;
  first?: DrivingAgentLocation;
  /** Whether the phone's position may be read. */
  isAsked?: boolean;
};

/**
 * The place below the map's pin, and the phone's position. After a drag the map page sends the address below the pin;
 * after the app has moved the map, the address is looked up.
 */
export function useMapPin({ map, first, isAsked = true }: Props) {
  const { location: here, getMyLocation, renewLocation } = useLocation(isAsked);
  const [place, setPlace] = useState(first);
  const [address, setAddress] = useState<Dragged['address']>();
  const latestLookUp = useRef<object>(undefined);

  const pin = useCallback((next?: DrivingAgentLocation) => {
    latestLookUp.current = undefined;
    setPlace(next);
  }, []);
  const onDrag = useCallback(
    (dragged: Dragged) => {
      pin(draggedPlace(dragged));
      setAddress(dragged.address);
    },
    [pin],
  );
  const lookUp = useCallback(
    async (position: Place) => {
      const mine = {};
      latestLookUp.current = mine;
      const isLatest = () => latestLookUp.current === mine;
      await retryUntilAnswered(async () => {
        const address = await getAddressInfo(position);
        if (isLatest()) onDrag({ address, position });
      }, isLatest);
    },
    [onDrag],
  );
  useEffect(
    () => () => {
      latestLookUp.current = undefined;
    },
    [],
  );

  useEffect(() => {
    if (here) map.current?.tell(bridge.setCurrentLocation(here));
  }, [here, map]);

  const isUnknown = !place;
  useEffect(() => {
    if (here && isUnknown) void lookUp(here);
  }, [here, isUnknown, lookUp]);
  /** Moves the map to the phone's position. The place below the pin is then unknown, and so it is looked up. */
  const goTo = useCallback(
    (position: Place) => {
      map.current?.tell(bridge.moveToLocation(position));
      setPlace((before) => (before && isSamePlace(before, position) ? before : undefined));
    },
    [map],
  );

  const known = useRef({ here, place, isAsked });
  known.current = { here, place, isAsked };
  const followPhone = useCallback(async () => {
    const { here: before, isAsked: isAllowed } = known.current;
    if (!isAllowed) return;
    const fresh = await renewLocation();
    // Without a former position, for example in a car park, the place is looked up as after the first reading.
    if (!fresh || !before || isSamePlace(fresh, before)) return;
    const { place: pinned } = known.current;
    const isAtPhone = !pinned || isSamePlace(pinned, before);
    // The user may have set the pin near the phone, where the car stands for example: it stays until the phone is elsewhere.
    if (isAtPhone || (!isFar(pinned, before, QUARTER) && isFar(fresh, pinned, QUARTER))) goTo(fresh);
  }, [renewLocation, goTo]);
  return {
    here,
    /** Undefined while the address is looked up. */
    place,
    pin,
    /** The address of the last place that was not chosen by name. */
    address,
    onDrag,
    goTo,
    /** For a return to the map, perhaps hours later: a pin at the phone's old position moves to the new one. */
    followPhone,
    /** Moves the map to the phone's last position at once, and on to the present one when it is known. */
    goHere: async () => {
      if (here) goTo(here);
      const fresh = await getMyLocation();
      // Indoors that takes seconds: the user may have chosen another place meanwhile.
      const { place: pinned } = known.current;
      const isUntouched = !pinned || (here ? isSamePlace(pinned, here) : pinned === place);
      if (fresh && isUntouched && !(here && isSamePlace(fresh, here))) goTo(fresh);
      if (!fresh && !here) Toast.info('manage', { text: '현재 위치를 찾지 못했어요' });
    },
  };
}

/** Whether two places are less than about ten metres apart: a phone's position is not more exact than that. */
export const isSamePlace = (one: Place, other: Place) =>
  one.latitude.toFixed(4) === other.latitude.toFixed(4) && one.longitude.toFixed(4) === other.longitude.toFixed(4);

/** In degrees, about 200 metres. The position of a phone that lies still varies by less. */
const FAR = 0.002;
/** In degrees, about 500 metres: farther than one walks from a car and back. */
const QUARTER = 0.005;
export const isFar = (one: Place, other: Place, distance = FAR) =>
  Math.abs(one.latitude - other.latitude) > distance || Math.abs(one.longitude - other.longitude) > distance;

/** The place at this position; undefined if its address cannot be found. */
export async function phonePlace(here: Place): Promise<DrivingAgentLocation | undefined> {
  const address = await getAddressInfo(here).catch(() => undefined);
  return address && { ...draggedPlace({ address, position: here }), isCurrentPosition: true };
}
