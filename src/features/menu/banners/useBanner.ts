import { useQuery } from '@tanstack/react-query';
import { kavrinApi } from '@/api/kavrinApi';
import { queryClient } from '@/api/queryClient';
import { queryKeyRegistry } from '@/api/queryKeys';
import type { AppBanner, BannerParams } from '@/api/rest/banner.types';
import { withTargets } from './bannerTarget';

/** Milliseconds for which the banners that the splash has loaded count as fresh. */
const STALE_TIME = 10_000;

/** The banners of one funnel, as `useBanner({ funnel: BANNER_TYPE.manage })`. Begins with those of `useBanners`. */
export function useBanner(params: BannerParams) {
  const loadedEarlier = queryClient.getQueryState<AppBanner[]>([queryKeyRegistry.BANNERS, params.funnel]);
  return useQuery({
    queryKey: [queryKeyRegistry.BANNERS, params],
    queryFn: () => kavrinApi.banner.getBanners(params),
    initialData: loadedEarlier?.data,
    initialDataUpdatedAt: loadedEarlier?.dataUpdatedAt,
    staleTime: STALE_TIME,
    select: withTargets,
  });
}
