import { now } from '@/core/clock';
import { bannerBaseApi } from '../clients';
import { appBanner, type BannerParams } from './banner.types';
import { list } from './shapes';
import { readBody } from './wire';

export const banner = {
  /** The banners that are visible now, by falling weight. */
  getBanners: (params: BannerParams) => {
    // "2026-03-01 01:00:00", in UTC.
    const time = now().toISOString().slice(0, 19).replace('T', ' ');
    const visibleNow = { visible_from_lte: time, visible_to_gt: time, _sort: 'weight:DESC' };
    return readBody(bannerBaseApi.get('/app-banners', { params: { ...params, ...visibleNow } }), list(appBanner));
  },
};
