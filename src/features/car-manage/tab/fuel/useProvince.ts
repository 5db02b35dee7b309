import { useQuery } from '@tanstack/react-query';
import { useEffect, useRef, useState } from 'react';
import { queryKeyRegistry } from '@/api/queryKeys';
import { getAddressInfo } from '@/api/rest/mapLookup';
import { useLocation } from '@/core/useLocation';
import { useKVPermissions } from '@/design-system/useKVPermissions';
import { lifecycle } from '@/platform/lifecycle';
import type { Place } from '@/platform/position.types';

const DEFAULT_PROVINCE = '서울특별시';

/** The user's province; Seoul until the phone's position may be read. */
export function useProvince() {
  const { checkPermission, requestPermission } = useKVPermissions();
  const [isGranted, setGranted] = useState(false);
  const { location, getMyLocation, findLocation } = useLocation(false);
  const { data: foundProvince } = useQuery({
    // Rounded to about a kilometre: a phone that has hardly moved is not looked up again.
    queryKey: [queryKeyRegistry.PROVINCE, location?.latitude.toFixed(2), location?.longitude.toFixed(2)],
    queryFn: async () => (await getAddressInfo(location as Place)).city_do,
    enabled: location !== undefined,
  });
  /** Still shown while the next position is looked up, and if that fails. */
  const lastProvince = useRef<string>(undefined);
  if (foundProvince) lastProvince.current = foundProvince;
  const province = lastProvince.current;

  // The user may come back hours later, from another province.
  useEffect(() => {
    if (!isGranted) return undefined;
    void findLocation();
    return lifecycle.on((state) => void (state === 'active' && findLocation()));
  }, [isGranted, findLocation]);

  // The user may give the permission in the phone's settings and come back.
  // biome-ignore lint/correctness/useExhaustiveDependencies: the function is new in each render, but does the same
  useEffect(() => {
    if (isGranted) return;
    const updatePermission = () =>
      void checkPermission('LOCATION').then(
        (status) => status === 'granted' && setGranted(true),
        () => {},
      );
    updatePermission();
    return lifecycle.on(updatePermission);
  }, [isGranted]);

  return {
    isGranted,
    province: province ?? DEFAULT_PROVINCE,
    /** The province is the user's own, not the default. */
    isFound: province !== undefined,
    askForPermission: async () => {
      const isAllowed = (await requestPermission('LOCATION')).status === 'granted';
      if (isAllowed) {
        setGranted(true);
        // Only after this tap may Android ask the user to switch the location service on.
        void getMyLocation();
      }
      return isAllowed;
    },
  };
}
