import { useQueries } from '@tanstack/react-query';
import { kavrinApi } from '@/api/kavrinApi';
import { queryKeyRegistry } from '@/api/queryKeys';

const FUNNELS = ['LAYER_POPUP', 'MONTHLY_BENEFIT', 'MYCAR_MANAGE', 'KAVRIN_SERVICE'];

/** The home's four banner lists; loaded once each has arrived or failed. */
export function useBanners() {
  const isBannerLoaded = useQueries({
    queries: FUNNELS.map((funnel) => ({
      queryKey: [queryKeyRegistry.BANNERS, funnel],
      queryFn: () => kavrinApi.banner.getBanners({ funnel }),
    })),
    combine: (results) => results.every(({ isPending }) => !isPending),
  });
  return { isBannerLoaded };
}
