import { useEffect, useRef } from 'react';
import { lifecycle } from '@/platform/lifecycle';
import { position } from '@/platform/position';
import { isFar, phonePlace } from '../map/useMapPin';
import type { DrivingAgentLocation } from '../places/drivingAgentLocation';

/**
 * A departure where the phone is goes along with it. The user may come back hours later, from elsewhere, to the offer or
 * to the search for its arrival: then the map has not read the new position yet.
 */
export function useDepartureHere(departure: DrivingAgentLocation, change: (found: DrivingAgentLocation) => void) {
  const latest = useRef({ departure, change });
  latest.current = { departure, change };
  useEffect(() => {
    let isOpen = true;
    const follow = async () => {
      const { departure: before } = latest.current;
      const here = before.isCurrentPosition && (await position.current(true));
      const found = here && isFar(here, before) && (await phonePlace(here));
      if (found && isOpen && latest.current.departure === before) latest.current.change(found);
    };
    void follow();
    const off = lifecycle.on((state) => state === 'active' && follow());
    return () => {
      isOpen = false;
      off();
    };
  }, []);
}
