import { useCallback, useEffect, useState } from 'react';
import { position } from '@/platform/position';
import type { Place } from '@/platform/position.types';

/**
 * The phone's position: asked for when `isAsked` turns true, and at each `getMyLocation`. `renewLocation`: by itself,
 * without a word to the user.
 */
export function useLocation(isAsked = true) {
  const [location, onChangeLocation] = useState<Place>();
  const look = useCallback(async (isQuiet: boolean) => {
    const place = await position.current(isQuiet);
    if (place) onChangeLocation(place);
    return place;
  }, []);
  const getMyLocation = useCallback(() => look(false), [look]);
  const renewLocation = useCallback(() => look(true), [look]);
  useEffect(() => {
    if (isAsked) void getMyLocation();
  }, [isAsked, getMyLocation]);
  return { location, getMyLocation, renewLocation, onChangeLocation };
}
