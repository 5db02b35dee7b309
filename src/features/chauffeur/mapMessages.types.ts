import type { AddressInfo } from '@/api/rest/mapLookup';
import type { Place } from '@/platform/position.types';

export type MapMarkerType = 'DEPARTURE' | 'ARRIVAL';
/** The pin at the middle of the map; "SETTING" while home or office are being set. */
export type CenterMarkerType = MapMarkerType | 'WAYPOINT' | 'SETTING';

/** What the screens tell the map page, by type. Each message is the JSON text of `{ type, data }`. */
export type ToChauffeurMap = {
  INIT: Place;
  SET_CURRENT_LOCATION: Place;
  SET_CENTER_MARKER_TYPE: { type: CenterMarkerType | null };
  MOVE_TO_LOCATION: Place;
  ADD_MARKER: Place & { type: MapMarkerType; label?: string };
  REMOVE_MARKER: { type: MapMarkerType };
  SHOW_ROUTE: { start: Place; end: Place };
  SET_MAP_DISABLE: boolean;
  SET_CALL_ANIMATION_ENABLE: boolean;
};

/** What the map page tells the screens. */
export type FromChauffeurMap = {
  MAP_LOAD_SUCCESS: { isMapLoaded: boolean };
  DRAG_MAP: { address: AddressInfo; position: Place };
};
