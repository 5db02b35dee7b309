import { useQuery } from '@tanstack/react-query';
import { useEffect, useState } from 'react';
import { queryKeyRegistry } from '@/api/queryKeys';
import { getAddressInfo } from '@/api/rest/mapLookup';
import { useLocation } from '@/core/useLocation';
import { useKVPermissions } from '@/design-system/useKVPermissions';
import { lifecycle } from '@/platform/lifecycle';
import type { Place } from '@/platform/position.types';

const DEFAULT_PROVINCE = '서울특별시';

/** The province that the person is in, once the phone may tell; until then the capital. */
export function useProvince() {
  const { checkPermission, requestPermission } = useKVPermissions();
  const [isGranted, setGranted] = useState(false);
  const { location } = useLocation(isGranted);
  const { data: province } = useQuery({
    queryKey: [queryKeyRegistry.PROVINCE, location],
    queryFn: async () => (await getAddressInfo(location as Place)).city_do,
    enabled: location !== undefined,
  });

  // The permission may be given in the phone's own settings meanwhile.
  // biome-ignore lint/correctness/useExhaustiveDependencies: it reads the phone, whose answer is the same from any draw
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
    /** The look-up has ended well. */
    isFound: province !== undefined,
    ask: async () => {
      const isAllowed = (await requestPermission('LOCATION')).status === 'granted';
      if (isAllowed) setGranted(true);
      return isAllowed;
    },
  };
}
