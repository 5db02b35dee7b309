import { useEffect, useRef } from 'react';
import { lifecycle } from '@/platform/lifecycle';
import { position } from '@/platform/position';
import { isFar, phonePlace } from '../map/useMapPin';
import type { DrivingAgentLocation } from '../places/drivingAgentLocation';

/**
 * Calls `change` with the phone's place if the departure was where the phone is, and the phone has moved on. The user may
 * come back hours later, from elsewhere, to the offer or to the search for its arrival: then the map has not read the new
 * position yet. Returns a function that tells, once the phone has been located, whether the departure has just changed.
 */
export function useDepartureHere(
  departure: DrivingAgentLocation | undefined,
  change: (found: DrivingAgentLocation) => void,
) {
  const latest = useRef({ departure, change });
  latest.current = { departure, change };
  const reading = useRef<Promise<boolean>>(undefined);
  const isHere = !!departure?.isCurrentPosition;
  useEffect(() => {
    if (!isHere) return undefined;
    let isOpen = true;
    const follow = async () => {
      const { departure: before } = latest.current;
      const here = await position.current(true);
      const found = here && before && isFar(here, before) && (await phonePlace(here));
      if (!found || !isOpen || latest.current.departure !== before) return false;
      latest.current.change(found);
      return true;
    };
    const start = () => {
      const mine = follow().finally(() => {
        if (reading.current === mine) reading.current = undefined;
      });
      reading.current = mine;
    };
    start();
    const off = lifecycle.on((state) => state === 'active' && start());
    return () => {
      isOpen = false;
      // A departure that the user has chosen waits for no position.
      reading.current = undefined;
      off();
    };
  }, [isHere]);
  return async () => reading.current ?? false;
}
