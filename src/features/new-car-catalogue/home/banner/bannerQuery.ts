import { queryOptions } from '@tanstack/react-query';
import { bannerBaseApi } from '@/api/clients';
import { queryKeyRegistry } from '@/api/queryKeys';
import { type AppBanner, appBanner, type BannerParams } from '@/api/rest/banner.types';
import { list } from '@/api/rest/shapes';
import { readBody } from '@/api/rest/wire';

const bannerApi = {
  getBannerList: (params: BannerParams) => readBody(bannerBaseApi.get('/app-banners', { params }), list(appBanner)),
};

const parseTime = (text?: string | null) => Date.parse(text ?? '');

/** The banners whose period contains `now`, highest weight first. A banner without a valid period is never shown. */
export const visibleBanners = (banners: AppBanner[], now: Date) =>
  banners
    .filter(
      ({ visible_from, visible_to }) =>
        parseTime(visible_from) < now.getTime() && now.getTime() < parseTime(visible_to),
    )
    .sort((a, b) => Number(b.weight) - Number(a.weight));

export const bannerQuery = {
  getBannerList: (params: BannerParams) =>
    queryOptions({
      queryKey: [queryKeyRegistry.homeBanner.getBannerList, params],
      queryFn: () => bannerApi.getBannerList(params),
    }),
};
