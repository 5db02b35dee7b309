export { GNBListScreen } from './GNBListScreen';
export { useBanners } from './useBanners';
