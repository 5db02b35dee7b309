import type { NearbyServiceCategory } from '@/api/rest/nearby.types';
import type { NearbyPlace } from './places';

export type SearchNearbyServicParams = {
  /** Who opens it: a menu ("gnb"), a page that knows the category ("home", "CarManage") or a form that wants a place. */
  screen?: string;
  category?: string;
  vehicleId?: string;
  /** Takes the chosen place and closes the screen. */
  onSubmit?: (place: NearbyPlace) => void;
  /** Opened at once, from "CarManage". */
  selectedItem?: unknown;
};

export type NearbyRoutes = {
  SearchNearbyServicScreen: SearchNearbyServicParams | undefined;
  /** Without "recent" it edits the favourites. */
  SearchHistoryEditScreen: { tabType?: string; category: NearbyServiceCategory };
};

declare global {
  namespace ReactNavigation {
    interface RootParamList extends NearbyRoutes {}
  }
}
