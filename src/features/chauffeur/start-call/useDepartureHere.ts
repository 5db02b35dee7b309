import { useEffect, useRef } from 'react';
import { lifecycle } from '@/platform/lifecycle';
import type { Place } from '@/platform/position.types';
import { locate } from '../map/useMapPin';
import type { DrivingAgentLocation } from '../places/drivingAgentLocation';

/** In degrees, about 200 metres: the position of a phone that lies still varies by less. */
const FAR = 0.002;
const isFar = (one: Place, other: Place) =>
  Math.abs(one.latitude - other.latitude) > FAR || Math.abs(one.longitude - other.longitude) > FAR;

/**
 * A departure where the phone is goes along with it. When the user opens the app hours later and elsewhere, the phone may
 * still be looking for its position while the offer is open already.
 */
export function useDepartureHere(departure: DrivingAgentLocation, change: (found: DrivingAgentLocation) => void) {
  const latest = useRef({ departure, change });
  latest.current = { departure, change };
  useEffect(() => {
    let isOpen = true;
    const follow = async () => {
      const { departure: before } = latest.current;
      if (!before.isCurrentPosition) return;
      const found = await locate((here) => isFar(here, before));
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
