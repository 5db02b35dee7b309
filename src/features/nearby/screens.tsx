import { HEADER_NONE_OPTION } from '@/core/constants/navigation';
import type { Screens } from '@/core/navigation';
import type { NearbyRoutes } from './routes';

export const nearbyScreens: Screens<keyof NearbyRoutes> = {
  SearchNearbyServicScreen: {
    group: 'searchNearbyService',
    options: HEADER_NONE_OPTION,
    load: () => import('./map/SearchNearbyServicScreen'),
  },
  SearchHistoryEditScreen: {
    group: 'searchNearbyService',
    options: HEADER_NONE_OPTION,
    needs: ['category'],
    load: () => import('./history/SearchHistoryEditScreen'),
  },
};
