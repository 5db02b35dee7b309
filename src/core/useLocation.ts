import { useCallback, useEffect, useState } from 'react';
import { position } from '@/platform/position';
import type { Place } from '@/platform/position.types';

/**
 * The phone's position: asked for when `isAsked` turns true, and at each `getMyLocation`, which is quiet where the user
 * has not asked for it.
 */
export function useLocation(isAsked = true) {
  const [location, onChangeLocation] = useState<Place>();
  const getMyLocation = useCallback(async (isQuiet = false) => {
    const place = await position.current(isQuiet);
    if (place) onChangeLocation(place);
    return place;
  }, []);
  useEffect(() => {
    if (isAsked) void getMyLocation();
  }, [isAsked, getMyLocation]);
  return { location, getMyLocation, onChangeLocation };
}
