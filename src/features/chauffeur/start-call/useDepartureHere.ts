import { useCallback, useEffect, useRef } from 'react';
import { useScreenStatus } from '@/core/useScreenStatus';
import { lifecycle } from '@/platform/lifecycle';
import { position } from '@/platform/position';
import { showChauffeurError } from '../chauffeurError';
import { isFar, phonePlace } from '../map/useMapPin';
import type { DrivingAgentLocation } from '../places/drivingAgentLocation';

/**
 * Calls `change` with the phone's place if the departure was where the phone is, and the phone has moved on. The user may
 * come back hours later, from elsewhere, to the offer or to the search for its arrival: then the map has not read the new
 * position yet. Returns a function to ask before a driver is called: whether the departure still holds, and the user has
 * waited for the answer.
 */
export function useDepartureHere(
  departure: DrivingAgentLocation | undefined,
  change: (found: DrivingAgentLocation) => void,
) {
  const latest = useRef({ departure, change });
  latest.current = { departure, change };
  const { isStillOnTop, isUnmounted } = useScreenStatus();
  /** Resolves to whether the phone has left the departure. */
  const follow = useCallback(
    async (isCalling: boolean) => {
      const { departure: before } = latest.current;
      if (!before?.isCurrentPosition) return false;
      // Indoors a new reading takes seconds: most users need not wait for one.
      const known = await position.recent({ isExact: true });
      if (known && !isFar(known, before)) return false;
      const here = await position.current({ isQuiet: true });
      if (!here || !isFar(here, before)) return false;
      const found = await phonePlace(here);
      if (isUnmounted() || latest.current.departure !== before) return true;
      if (found) latest.current.change(found);
      else if (isCalling) showChauffeurError();
      return true;
    },
    [isUnmounted],
  );
  const isAtPhone = !!departure?.isCurrentPosition;
  useEffect(() => {
    if (!isAtPhone) return undefined;
    void follow(false);
    return lifecycle.on((state) => void (state === 'active' && follow(false)));
  }, [isAtPhone, follow]);
  return async () => !(await follow(true)) && isStillOnTop();
}
