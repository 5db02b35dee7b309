import { useEffect, useRef } from 'react';
import { lifecycle } from '@/platform/lifecycle';
import type { Place } from '@/platform/position.types';
import { locate } from '../map/useMapPin';
import type { DrivingAgentLocation } from '../places/drivingAgentLocation';

/** In degrees, about 200 metres: the position of a phone that lies still varies by less. */
const FAR = 0.002;
const isFar = (one: Place, other: Place) =>
  Math.abs(one.latitude - other.latitude) > FAR || Math.abs(one.longitude - other.longitude) > FAR;

/** A departure where the phone is goes along with it: the user may come back to the offer hours later, from elsewhere. */
export function useDepartureHere(departure: DrivingAgentLocation, change: (found: DrivingAgentLocation) => void) {
  const latest = useRef({ departure, change });
  latest.current = { departure, change };
  useEffect(() => {
    let isOpen = true;
    const off = lifecycle.on(async (state) => {
      const { departure: before } = latest.current;
      if (state !== 'active' || !before.isCurrentPosition) return;
      const found = await locate();
      if (found && isOpen && latest.current.departure === before && isFar(found, before)) latest.current.change(found);
    });
    return () => {
      isOpen = false;
      off();
    };
  }, []);
}
