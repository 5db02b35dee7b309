export { KVRollingBanner } from './banners/KVRollingBanner';
export { useBanner } from './banners/useBanner';
export { useBannerNavigation } from './banners/useBannerNavigation';
export { BANNER_TYPE, useBanners } from './banners/useBanners';
export { startInboxRefresh } from './inbox/startInboxRefresh';
