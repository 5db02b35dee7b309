import { useEffect, useRef } from 'react';
import { lifecycle } from '@/platform/lifecycle';
import { position } from '@/platform/position';
import type { Place } from '@/platform/position.types';
import { awaitedPosition, isFar, phonePlace } from '../map/useMapPin';
import type { DrivingAgentLocation } from '../places/drivingAgentLocation';

/**
 * A departure where the phone is goes along with it: the user may come back hours later, from elsewhere. A quick user has
 * the offer open while the map still waits for the new position.
 */
export function useDepartureHere(departure: DrivingAgentLocation, change: (found: DrivingAgentLocation) => void) {
  const latest = useRef({ departure, change });
  latest.current = { departure, change };
  useEffect(() => {
    let isOpen = true;
    const follow = async (read: () => Promise<Place | null> | undefined) => {
      const { departure: before } = latest.current;
      const here = before.isCurrentPosition && (await read());
      const found = here && isFar(here, before) && (await phonePlace(here));
      if (found && isOpen && latest.current.departure === before) latest.current.change(found);
    };
    void follow(awaitedPosition);
    const off = lifecycle.on((state) => state === 'active' && follow(() => position.current(true)));
    return () => {
      isOpen = false;
      off();
    };
  }, []);
}
