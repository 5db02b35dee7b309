import { useEffect, useState } from 'react';
import { useLocation } from '@/core/useLocation';
import { lifecycle } from '@/platform/lifecycle';
import { permissions } from '@/platform/permissions';
import { position } from '@/platform/position';
import type { Place } from '@/platform/position.types';
import { isClose } from '../list/listParams';

/** The position to search around: that of the phone, until the user searches elsewhere. */
export function useSearchPosition() {
  const { location, getMyLocation, onChangeLocation } = useLocation(false);
  const [isAnswered, setIsAnswered] = useState(false);
  useEffect(() => {
    const locate = async () => {
      // Menus ask for the permission before they open the screen; links and forms do not.
      await permissions.request('LOCATION');
      const present = getMyLocation();
      // Indoors the present position takes seconds: until then the search is around a recent one.
      const recent = await position.recent();
      if (recent) onChangeLocation((known) => known ?? recent);
      await present;
    };
    locate()
      .catch(() => {})
      .then(() => setIsAnswered(true));
  }, [getMyLocation, onChangeLocation]);
  /** The position found at the user's last return to the app. The first position of all is no journey. */
  const [arrival, setArrival] = useState<Place>();
  // The user may come back to the open screen hours later, from elsewhere.
  useEffect(() => {
    const follow = async () => {
      const here = await position.current(true);
      if (!here) return;
      onChangeLocation((known) => (known && isClose(known, here) ? known : here));
      if (location) setArrival(here);
    };
    return lifecycle.on((state) => void (state === 'active' && follow()));
  }, [location, onChangeLocation]);
  const [elsewhere, searchAround] = useState<Place>();
  return {
    location,
    /** The user has travelled while the app was in the background. */
    hasTravelled: !!location && location === arrival,
    position: elsewhere ?? location,
    isElsewhere: !!elsewhere,
    /** Whether the position is known, or the phone has told that it has none. */
    isSettled: isAnswered || !!location || !!elsewhere,
    searchAround,
    /** Searches around the last known position at once, then around the present one, unless the user has moved on. */
    async returnToMe() {
      if (location) searchAround(undefined);
      if (await getMyLocation()) searchAround((now) => (now === elsewhere ? undefined : now));
    },
  };
}
