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
  const { location, renewLocation } = useLocation(isGranted);
  const { data: found } = useQuery({
    // To about a kilometre: a phone that lies still is not looked up again.
    queryKey: [queryKeyRegistry.PROVINCE, location?.latitude.toFixed(2), location?.longitude.toFixed(2)],
    queryFn: async () => (await getAddressInfo(location as Place)).city_do,
    enabled: location !== undefined,
  });
  /** Stays while the next position is looked up, and if that fails. */
  const latest = useRef<string>(undefined);
  if (found) latest.current = found;
  const province = latest.current;

  // The user may come back hours later, from another province.
  useEffect(
    () => (isGranted ? lifecycle.on((state) => void (state === 'active' && renewLocation())) : undefined),
    [isGranted, renewLocation],
  );

  // The user may give the permission in the phone's settings and come back.
  // biome-ignore lint/correctness/useExhaustiveDependencies: the function is new in each draw, but does the same
  useEffect(() => {
    if (isGranted) return;
    const look = () =>
      void checkPermission('LOCATION').then(
        (status) => status === 'granted' && setGranted(true),
        () => {},
      );
    look();
    return lifecycle.on(look);
  }, [isGranted]);

  return {
    isGranted,
    province: province ?? DEFAULT_PROVINCE,
    /** The province is the user's own, not the default. */
    isFound: province !== undefined,
    ask: async () => {
      const isAllowed = (await requestPermission('LOCATION')).status === 'granted';
      if (isAllowed) setGranted(true);
      return isAllowed;
    },
  };
}
