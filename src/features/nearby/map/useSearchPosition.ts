import { useEffect, useState } from 'react';
import { useLocation } from '@/core/useLocation';
import { requestPermission } from '@/design-system/useKVPermissions';
import { lifecycle } from '@/platform/lifecycle';
import { position } from '@/platform/position';
import type { Place } from '@/platform/position.types';
import { isClose } from '../list/listParams';

/** The position to search around: that of the phone, until the user searches elsewhere. */
export function useSearchPosition() {
  // Not read at once: `locate` asks for the permission first.
  const isReadAtOnce = false;
  const { location, getMyLocation, setLocation } = useLocation(isReadAtOnce);
  const [isFirstReadDone, setIsFirstReadDone] = useState(false);
  useEffect(() => {
    const locate = async () => {
      // Menus ask for the permission before they open the screen; links and forms do not.
      await requestPermission('LOCATION');
      const currentRead = getMyLocation();
      // Indoors the phone needs seconds to find its position: until then the search is around a recent one.
      const recent = await position.recent();
      if (recent) setLocation((current) => current ?? recent);
      return currentRead;
    };
    locate()
      .catch(() => null)
      // A known position already says so, without drawing the screen once more.
      .then((place) => place || setIsFirstReadDone(true));
  }, [getMyLocation, setLocation]);
  /** The position from the user's last return to the app; not set if the phone had no position before. */
  const [positionOnReturn, setPositionOnReturn] = useState<Place>();
  // The user may come back to the open screen hours later, from elsewhere.
  useEffect(() => {
    const updatePosition = async () => {
      const newPosition = await position.current({ isQuiet: true });
      if (!newPosition) return;
      // After a small move the old object stays: only after a larger one is `location` the `positionOnReturn`.
      setLocation((current) => (current && isClose(current, newPosition) ? current : newPosition));
      if (location) setPositionOnReturn(newPosition);
    };
    return lifecycle.on((state) => void (state === 'active' && updatePosition()));
  }, [location, setLocation]);
  const [searchCenter, searchAround] = useState<Place>();
  return {
    location,
    /** The user has come back to the app at another place. */
    hasMovedInBackground: !!location && location === positionOnReturn,
    position: searchCenter ?? location,
    isSearchElsewhere: !!searchCenter,
    /** Whether the position is known, or the phone has reported that it has none. */
    isSettled: isFirstReadDone || !!location || !!searchCenter,
    searchAround,
    /**
     * Searches around the last known position at once and around the current one when the phone has found it, unless
     * the user has started another search meanwhile. Returns whether it has found it.
     */
    async searchAroundUser() {
      if (location) searchAround(undefined);
      const isFound = (await getMyLocation()) !== null;
      if (isFound) searchAround((center) => (center === searchCenter ? undefined : center));
      return isFound;
    },
  };
}
