import { useCallback, useEffect, useState } from 'react';
import { position } from '@/platform/position';
import type { Place } from '@/platform/position.types';

/** The phone's position: asked for when `isAsked` turns true, and at each `getMyLocation`. */
export function useLocation(isAsked = true) {
  const [location, onChangeLocation] = useState<Place>();
  const getMyLocation = useCallback(async () => {
    const place = await position.current();
    if (place) onChangeLocation(place);
    return place;
  }, []);
  useEffect(() => {
    if (isAsked) void getMyLocation();
  }, [isAsked, getMyLocation]);
  return { location, getMyLocation, onChangeLocation };
}
