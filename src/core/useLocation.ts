import { useCallback, useEffect, useState } from 'react';
import { position } from '@/platform/position';
import type { Place } from '@/platform/position.types';

/**
 * The phone's position. It is read when `isEnabled` becomes true, and by `getMyLocation` and `renewLocation`. Take
 * `renewLocation` for updates without a tap: Android then does not ask the user to switch the location service on.
 * `setLocation` is for a position that the caller knows already, such as the phone's last one.
 */
export function useLocation(isEnabled = true) {
  const [location, setLocation] = useState<Place>();
  const readPosition = useCallback(async (isQuiet: boolean) => {
    const place = await position.current({ isQuiet });
    if (place) setLocation(place);
    return place;
  }, []);
  const getMyLocation = useCallback(() => readPosition(false), [readPosition]);
  const renewLocation = useCallback(() => readPosition(true), [readPosition]);
  useEffect(() => {
    if (isEnabled) void getMyLocation();
  }, [isEnabled, getMyLocation]);
  return { location, getMyLocation, renewLocation, setLocation };
}
