import type { AddressInfo } from '@/api/rest/mapLookup';
import type { Place } from '@/platform/position.types';

export type MapMarkerType = 'DEPARTURE' | 'ARRIVAL';
/** The pin in the middle of the map; "SETTING" while the user sets home or office. */
export type CenterMarkerType = MapMarkerType | 'WAYPOINT' | 'SETTING';

/** The messages to the map page, by type. Each is sent as the JSON text of `{ type, data }`. */
export type ToChauffeurMap = {
  INIT: Place;
  SET_CURRENT_LOCATION: Place;
  /** Null: the map has no pin in its middle. */
  SET_CENTER_MARKER_TYPE: { type: CenterMarkerType | null };
  MOVE_TO_LOCATION: Place;
  ADD_MARKER: Place & { type: MapMarkerType; label?: string };
  REMOVE_MARKER: { type: MapMarkerType };
  SHOW_ROUTE: { start: Place; end: Place };
  SET_MAP_DISABLE: boolean;
  SET_CALL_ANIMATION_ENABLE: boolean;
};

/** The messages from the map page, by type. */
export type FromChauffeurMap = {
  MAP_LOAD_SUCCESS: { isMapLoaded: boolean };
  DRAG_MAP: { address: AddressInfo; position: Place };
};
