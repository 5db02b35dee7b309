import { type AddressInfo, addressIn, messageIn, placeIn } from '@/api/rest/mapLookup';
import { settings } from '@/core/settings';
import type { Place } from '@/platform/position.types';
import type { CenterMarkerType, FromChauffeurMap, MapMarkerType, ToChauffeurMap } from '../mapMessages.types';
import type { DrivingAgentLocation } from '../places/drivingAgentLocation';

export const TMAP_WEB_VIEW_URI = `${settings.KAVRIN_WEBVIEW_URL}/drivingAgent/tmap`;

const messageText = <Type extends keyof ToChauffeurMap>(type: Type, data: ToChauffeurMap[Type]) =>
  JSON.stringify({ type, data });
/** The position alone, without the other data of the place. */
const positionOf = ({ latitude, longitude }: Place): Place => ({ latitude, longitude });

/** The messages to the map page. Each function returns the text to post. */
export const drivingAgentWebviewBridgeHandler = {
  initializeMap: (place: Place) => messageText('INIT', positionOf(place)),
  setCurrentLocation: (place: Place) => messageText('SET_CURRENT_LOCATION', positionOf(place)),
  /** `null` removes the pin. */
  setCenterMarkerType: (type: CenterMarkerType | null) => messageText('SET_CENTER_MARKER_TYPE', { type }),
  moveToLocation: (place: Place) => messageText('MOVE_TO_LOCATION', positionOf(place)),
  /** The map has one marker of each type: a new one replaces the old one. */
  addMarker: ({ markerType, label, ...place }: Place & { markerType: MapMarkerType; label?: string }) =>
    messageText('ADD_MARKER', { ...positionOf(place), type: markerType, label }),
  removeMarker: (type: MapMarkerType) => messageText('REMOVE_MARKER', { type }),
  drawRoute: ({ start, end }: { start: Place; end: Place }) =>
    messageText('SHOW_ROUTE', { start: positionOf(start), end: positionOf(end) }),
  setMapDisable: (isDisabled: boolean) => messageText('SET_MAP_DISABLE', isDisabled),
  setCallAnimationEnable: (isEnabled: boolean) => messageText('SET_CALL_ANIMATION_ENABLE', isEnabled),
};

type MapMessage = {
  [Type in keyof FromChauffeurMap]: { type: Type; data: FromChauffeurMap[Type] };
}[keyof FromChauffeurMap];

/** Reads a message of the map page; undefined for an unknown type and for a drag without a position. */
export function readMapMessage(text: string): MapMessage | undefined {
  const { type, data } = messageIn(text);
  if (type === 'MAP_LOAD_SUCCESS') return { type, data: { isMapLoaded: !!data.isMapLoaded } };
  const position = placeIn(data.position);
  return type === 'DRAG_MAP' && position ? { type, data: { address: addressIn(data.address), position } } : undefined;
}

/** The most exact address: the road address or, for a place without a road, that of its lot. */
const lastAddressOf = ({ fullAddress, city_do, gu_gun }: AddressInfo) =>
  fullAddress.split(',').findLast((part) => part.trim()) ?? `${city_do} ${gu_gun}`.trim();

/** The place below the pin. */
export function draggedPlace({ address, position }: FromChauffeurMap['DRAG_MAP']): DrivingAgentLocation {
  const roadAddress = address.fullAddress.split(',')[2] ?? '';
  // A place by the river has neither a building nor a road: without a name, no driver would find it.
  const buildingName = address.buildingName || (roadAddress ? '' : lastAddressOf(address));
  return { buildingName, address: roadAddress, ...position };
}

/** The place at a position whose address the app has looked up. */
export const foundPlace = ({ address, position }: FromChauffeurMap['DRAG_MAP']): DrivingAgentLocation => ({
  buildingName: address.buildingName,
  address: lastAddressOf(address),
  ...position,
});
