import { useEffect, useState } from 'react';
import { useLocation } from '@/core/useLocation';
import { permissions } from '@/platform/permissions';
import type { Place } from '@/platform/position.types';

/** Where places are looked for: around the phone, until the person moves the search elsewhere. */
export function useSearchPosition() {
  // Links and forms lead here without the gate that asks.
  const [isAsked, setIsAsked] = useState(false);
  useEffect(() => {
    permissions.request('LOCATION').then(
      () => setIsAsked(true),
      () => {},
    );
  }, []);
  const { location, getMyLocation } = useLocation(isAsked);
  const [elsewhere, searchAround] = useState<Place>();
  return {
    location,
    position: elsewhere ?? location,
    searchAround,
    async returnToMe() {
      if (location) searchAround(undefined);
      if (await getMyLocation()) searchAround(undefined);
    },
  };
}
