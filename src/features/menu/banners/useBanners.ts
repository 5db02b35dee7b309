import { type UseQueryResult, useQueries } from '@tanstack/react-query';
import { useRef } from 'react';
import { kavrinApi } from '@/api/kavrinApi';
import { queryKeyRegistry } from '@/api/queryKeys';
import { type TargetedBanner, withTargets } from './bannerTarget';
import { useBannerNavigation } from './useBannerNavigation';

/** The service's groups of banners ("funnels"), and where the app shows them. */
export const BANNER_TYPE = {
  /** At the end of each content's page. */
  'buy-car': 'KAVRIN_SERVICE',
  /** On the car-management tab. */
  manage: 'MYCAR_MANAGE',
  /** On the event page. */
  life: 'MONTHLY_BENEFIT',
} as const;

const bannersOf = (funnel: string, queryKey: string[]) => ({
  queryKey,
  queryFn: () => kavrinApi.banner.getBanners({ funnel }),
  select: withTargets,
});

/** The splash waits for all of these. Only the first is drawn from here: other banners load through `useBanner`. */
const QUERIES = [
  bannersOf(BANNER_TYPE['buy-car'], [queryKeyRegistry.BANNERS, BANNER_TYPE['buy-car']]),
  bannersOf(BANNER_TYPE.manage, [queryKeyRegistry.BANNERS, BANNER_TYPE.manage]),
  bannersOf(BANNER_TYPE.life, [queryKeyRegistry.BANNERS, BANNER_TYPE.life]),
  bannersOf('LAYER_POPUP', [queryKeyRegistry.LAYER_POPUP_BANNERS]),
];

const NO_BANNERS: TargetedBanner[] = [];
const combine = (results: UseQueryResult<TargetedBanner[]>[]) => ({
  hasSettled: results.every(({ isPending }) => !isPending),
  serviceBanner: results[0]?.data ?? NO_BANNERS,
});

/** The banners that load at the start, and `bannerNavigate`, which opens a tapped one. */
export function useBanners() {
  const { hasSettled, serviceBanner } = useQueries({ queries: QUERIES, combine });
  const isBannerLoaded = useRef(false);
  // A failed funnel is pending again when it reloads. The splash must not wait a second time.
  isBannerLoaded.current ||= hasSettled;
  return {
    /** True once every funnel has loaded or failed. */
    isBannerLoaded: isBannerLoaded.current,
    serviceBanner,
    ...useBannerNavigation('buy-car'),
  };
}
