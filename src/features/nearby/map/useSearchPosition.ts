import { useEffect, useState } from 'react';
import { useLocation } from '@/core/useLocation';
import { permissions } from '@/platform/permissions';
import type { Place } from '@/platform/position.types';

/** The middle of the search: the position of the phone, until the user searches elsewhere. */
export function useSearchPosition() {
  const { location, getMyLocation } = useLocation(false);
  const [isSettled, setIsSettled] = useState(false);
  useEffect(() => {
    // Menus ask for the permission before they open the screen; links and forms do not.
    const found = permissions.request('LOCATION').then(getMyLocation);
    found.catch(() => {}).then(() => setIsSettled(true));
  }, [getMyLocation]);
  const [elsewhere, searchAround] = useState<Place>();
  return {
    location,
    /** Whether the phone has told its position, or that it has none. */
    isSettled,
    position: elsewhere ?? location,
    searchAround,
    async returnToMe() {
      if (location) searchAround(undefined);
      if (await getMyLocation()) searchAround(undefined);
    },
  };
}
