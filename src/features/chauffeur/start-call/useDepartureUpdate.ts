import { useCallback, useEffect, useRef } from 'react';
import { useScreenStatus } from '@/core/useScreenStatus';
import { lifecycle } from '@/platform/lifecycle';
import { permissions } from '@/platform/permissions';
import { position } from '@/platform/position';
import { showChauffeurError } from '../chauffeurError';
import { isFar, placeAtPosition } from '../map/useMapPin';
import type { DrivingAgentLocation } from '../places/drivingAgentLocation';

/**
 * For a departure where the phone is: when the phone has moved to another place, calls `onChange` with that place. The
 * user may come back to an open offer hours later, from elsewhere. Returns a function that does the same once more,
 * before a driver is called. It resolves to true if the departure stays and the user is still at the screen.
 */
export function useDepartureUpdate(
  departure: DrivingAgentLocation | undefined,
  onChange: (newDeparture: DrivingAgentLocation) => void,
) {
  const latestProps = useRef({ departure, onChange });
  latestProps.current = { departure, onChange };
  const { isStillOnTop, isUnmounted } = useScreenStatus();
  /** Whether the position could be read the last time. */
  const wasGranted = useRef(false);
  /** Resolves to true if the phone has left the departure. `isCalling`: the user waits for the answer to call a driver. */
  const followPhone = useCallback(
    async (isCalling: boolean) => {
      const { departure: previousDeparture } = latestProps.current;
      if (!previousDeparture?.isCurrentPosition) return false;
      // iPhones take back a permission that was given once when the user leaves the app. Without it, the old departure
      // would still count as the phone's position. The question pauses the app: asked on each return, it would never end.
      const isTakenBack = wasGranted.current;
      wasGranted.current = (await permissions.check('LOCATION')) === 'granted';
      if (!wasGranted.current && (isTakenBack || isCalling)) await permissions.request('LOCATION');
      // Indoors, reading the position takes seconds. Most users need not wait: a recent position is enough.
      const recentPosition = await position.recent({ isExact: true });
      if (recentPosition && !isFar(recentPosition, previousDeparture)) return false;
      const phonePosition = await position.current({ isQuiet: true });
      if (!phonePosition || !isFar(phonePosition, previousDeparture)) return false;
      const newDeparture = await placeAtPosition(phonePosition);
      if (isUnmounted() || latestProps.current.departure !== previousDeparture) return true;
      if (newDeparture) latestProps.current.onChange(newDeparture);
      else if (isCalling) showChauffeurError();
      return true;
    },
    [isUnmounted],
  );
  const isAtPhone = !!departure?.isCurrentPosition;
  useEffect(() => {
    if (!isAtPhone) return undefined;
    void followPhone(false);
    return lifecycle.on((state) => void (state === 'active' && followPhone(false)));
  }, [isAtPhone, followPhone]);
  return async () => !(await followPhone(true)) && isStillOnTop();
}
