import { useCallback, useEffect, useState } from 'react';
import { position } from '@/platform/position';
import type { Place } from '@/platform/position.types';

/**
 * The phone's position: read when `isAsked` turns true and with each call of `getMyLocation` or `renewLocation`.
 * `renewLocation` is for reads that the user has not asked for: Android then does not offer to switch the position on.
 */
export function useLocation(isAsked = true) {
  const [location, onChangeLocation] = useState<Place>();
  const read = useCallback(async (isQuiet: boolean) => {
    const place = await position.current({ isQuiet });
    if (place) onChangeLocation(place);
    return place;
  }, []);
  const getMyLocation = useCallback(() => read(false), [read]);
  const renewLocation = useCallback(() => read(true), [read]);
  useEffect(() => {
    if (isAsked) void getMyLocation();
  }, [isAsked, getMyLocation]);
  return { location, getMyLocation, renewLocation, onChangeLocation };
}
