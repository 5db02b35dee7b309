import type { NearbyServiceCategory } from '@/api/rest/nearby.types';
import type { NearbyPlace } from './places';

/** "Servic" is no typing error of ours: the service names the route so. */
export type SearchNearbyServicParams = {
  /** The opener: a menu ("gnb"), a page that knows the category ("home", "CarManage") or a form that needs a place. */
  screen?: string;
  category?: string;
  /** The car whose expense needs the place. Only old links have it. */
  vehicleId?: string;
  /** Receives the selected place and closes the screen. */
  onSubmit?: (place: NearbyPlace) => void;
  /** The place whose details open at once; only with "CarManage". */
  selectedItem?: unknown;
};

export type NearbyRoutes = {
  SearchNearbyServicScreen: SearchNearbyServicParams | undefined;
  /** `tabType`: "recent" for the recent searches; anything else means the favourites. */
  SearchHistoryEditScreen: { tabType?: string; category: NearbyServiceCategory };
};

declare global {
  namespace ReactNavigation {
    interface RootParamList extends NearbyRoutes {}
  }
}
