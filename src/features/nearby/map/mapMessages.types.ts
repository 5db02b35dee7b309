import type { NearbyServiceCategory } from '@/api/rest/nearby.types';
import type { Place } from '@/platform/position.types';
import type { NearbyPlace } from '../places';

type Services = {
  serviceList: NearbyPlace[];
  selectedService: NearbyServiceCategory;
};

/**
 * The messages to the map page, by type. Each is sent as the JSON text of `{ type, data }`. "RESEARCH" is "search
 * again".
 */
export type ToNearbyMap = {
  INIT: Partial<Place> & Services & { orderBy: 'distance' };
  CHANGE_SERVICE: Services & { orderBy: 'distance' };
  /** The id of the place whose details are open, or 0. */
  OPEN_SERVICE_DETAIL: { selectedServiceId: number };
  FAVORITES_LIST: {
    favoritesList: NearbyPlace[];
    orderBy: 'distance';
    selectedService: NearbyServiceCategory;
    isFavorites: boolean;
  };
  MY_CURRENT_LOCATION: Place & Services;
  /** The user searches again around the middle of the dragged map. */
  CLICK_RESEARCH_BUTTON: Record<string, never>;
};

type DraggedMap = { isDrag: boolean; address: string; position: Place };

/** The messages from the map page, by type. */
export type FromNearbyMap = {
  MAP_LOAD_SUCCESS: { isMapLoaded: boolean };
  MARKER_CLICK: {
    id: number;
    item: NearbyPlace;
    /** The distance as it is shown: "350m", "1.2km". */
    distance: string;
    isPartner: boolean;
    /** Whether it is the cheapest place. The app does not show this. */
    isPrice: boolean;
    /** Whether it is the nearest place. */
    isLocation: boolean;
  };
  /** The user has dragged the map: the app offers to search again there. */
  DRAG_MAP: DraggedMap;
  /** The answer to CLICK_RESEARCH_BUTTON, with `isDrag` false: the app takes its button away. */
  CLOSE_RESEARCH_BUTTON: DraggedMap;
};
