import { now } from '@/core/clock';
import { bannerBaseApi } from '../clients';
import type { AppBanner, BannerParams } from './banner.types';
import { list, readBody } from './wire';

export const banner = {
  /** The visible banners, heaviest first. */
  getBanners: (params: BannerParams) => {
    // UTC, written YYYY-MM-DD HH:mm:ss
    const moment = now().toISOString().slice(0, 19).replace('T', ' ');
    const visible = { visible_from_lte: moment, visible_to_gt: moment, _sort: 'weight:DESC' };
    return readBody(bannerBaseApi.get('/app-banners', { params: { ...params, ...visible } }), list<AppBanner>());
  },
};
