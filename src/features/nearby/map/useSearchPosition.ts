import { useEffect, useState } from 'react';
import { useLocation } from '@/core/useLocation';
import { permissions } from '@/platform/permissions';
import type { Place } from '@/platform/position.types';

/** The middle of the search: the position of the phone, until the user searches elsewhere. */
export function useSearchPosition() {
  // Menus ask for the permission before they open the screen; links and forms do not.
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
