import { useQuery } from '@tanstack/react-query';
import { useEffect, useState } from 'react';
import { mapLookupApi } from '@/api/clients';
import { body } from '@/api/rest/wire';
import { settings } from '@/core/settings';
import { useLocation } from '@/core/useLocation';
import { useKVPermissions } from '@/design-system/useKVPermissions';
import { lifecycle } from '@/platform/lifecycle';
import type { Place } from '@/platform/position.types';

const DEFAULT_PROVINCE = '서울특별시';

const provinceOf = async ({ latitude: lat, longitude: lon }: Place) => {
  const params = { version: 1, lat, lon, coordType: 'WGS84GEO', addressType: 'A04', appKey: settings.TMAP_API_KEY };
  const { addressInfo } = await body<{ addressInfo: { city_do: string } }>(
    mapLookupApi.get('/tmap/geo/reversegeocoding', { params }),
  );
  return addressInfo.city_do;
};

/** The province that the person is in, once the phone may tell; until then the capital. */
export function useProvince() {
  const { checkPermission, requestPermission } = useKVPermissions();
  const [isGranted, setGranted] = useState(false);
  const { location } = useLocation(isGranted);
  const { data: province } = useQuery({
    queryKey: ['province', location],
    queryFn: () => provinceOf(location as Place),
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
