import type { OpenParams } from '@/core/navigation';

export type NearbyRoutes = {
  SearchNearbyServicScreen: OpenParams;
  SearchHistoryEditScreen: OpenParams;
};

declare global {
  namespace ReactNavigation {
    interface RootParamList extends NearbyRoutes {}
  }
}
