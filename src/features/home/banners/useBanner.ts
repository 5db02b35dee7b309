import { useQuery } from '@tanstack/react-query';
import { kavrinApi } from '@/api/kavrinApi';
import { queryKeyRegistry } from '@/api/queryKeys';
import type { BannerParams } from '@/api/rest/banner.types';
import { withTargets } from './bannerTarget';

/** The banners of one funnel, as `useBanner({ funnel: BANNER_TYPE.manage })`. */
export const useBanner = (params: BannerParams) =>
  useQuery({
    queryKey: [queryKeyRegistry.BANNERS, params],
    queryFn: () => kavrinApi.banner.getBanners(params),
    select: withTargets,
  });
