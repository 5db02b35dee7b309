import { useCallback, useEffect, useState } from 'react';
import { position } from '@/platform/position';
import type { PhonePlace } from '@/platform/position.types';

/**
 * The phone's position. It is read when `isEnabled` becomes true, and by `getMyLocation` and `renewLocation`. Take
 * `renewLocation` for updates without a tap: Android then does not ask the user to switch the location service on.
 * `findLocation` is content with a recent position: reading a new one each time would use the battery. `setLocation` is
 * for a position that the caller knows already, such as the phone's last one. `isRough`: tells which positions are not
 * exact enough for the caller. They never become the `location`, only the `roughLocation`.
 */
export function useLocation(isEnabled = true, isRough?: (place: PhonePlace) => boolean) {
  const [location, setLocation] = useState<PhonePlace>();
  const [roughLocation, setRoughLocation] = useState<PhonePlace>();
  const readPosition = useCallback(
    async (isQuiet: boolean) => {
      const place = await position.current({ isQuiet });
      if (!place) return null;
      const isTooRough = !!isRough?.(place);
      setRoughLocation(isTooRough ? place : undefined);
      if (isTooRough) return null;
      setLocation(place);
      return place;
    },
    [isRough],
  );
  const getMyLocation = useCallback(() => readPosition(false), [readPosition]);
  const renewLocation = useCallback(() => readPosition(true), [readPosition]);
  const findLocation = useCallback(async () => {
    const recentPosition = await position.recent();
    if (recentPosition) setLocation(recentPosition);
    else await renewLocation();
  }, [renewLocation]);
  useEffect(() => {
    if (isEnabled) void getMyLocation();
  }, [isEnabled, getMyLocation]);
  return { location, roughLocation, getMyLocation, renewLocation, findLocation, setLocation };
}
