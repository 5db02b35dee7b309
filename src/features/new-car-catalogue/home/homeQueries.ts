import type { UseQueryOptions } from '@tanstack/react-query';
import { carQuery } from '@/api/queries/cars';
import { applyInstantDeliveryQuery } from '@/api/queries/instantDelivery';
import { queryClient } from '@/api/queryClient';
import { curationQuery } from '../curation/curationQuery';
import { bannerQuery } from './banner/bannerQuery';

export const homeBannerQuery = () => bannerQuery.getBannerList({ funnel: 'BUYCAR_NEW_WEB' });

/** What the page shows to everybody, signed in or not. */
const queries = () =>
  [
    homeBannerQuery(),
    curationQuery.getCurationList(),
    carQuery.getBrandList(),
    applyInstantDeliveryQuery.getCarList(),
  ] as unknown as (UseQueryOptions & { enabled?: undefined; staleTime?: undefined })[];

/** Milliseconds. The page takes data of this age as they are; after a longer splash it loads them again. */
const SPLASH_TIME = 10_000;

const countAsFresh = (staleTime: number) => {
  for (const { queryKey } of queries()) queryClient.setQueryDefaults(queryKey, { staleTime });
};

/** Called while the splash still shows: the first tab then opens with its content. */
export function loadHomeEarly() {
  countAsFresh(SPLASH_TIME);
  for (const query of queries()) void queryClient.prefetchQuery(query);
}

/** Called when the whole page is drawn: from then on its data are as any other. */
export const endEarlyLoad = () => countAsFresh(0);
