import './chauffeur.css';
import { divIcon, type LayerGroup, layerGroup, type Marker, marker, polyline } from 'leaflet';
import type {
  CenterMarkerType,
  FromChauffeurMap,
  MapMarkerType,
  ToChauffeurMap,
} from '@/features/chauffeur/mapMessages.types';
import { addressInfo } from '../addressInfo';
import { drive } from '../route';
import { connectToApp } from './bridge';
import { createCityMap, latLng } from './cityMap';

const PIN_TEXTS: Record<CenterMarkerType, string> = {
  DEPARTURE: '출발',
  ARRIVAL: '도착',
  WAYPOINT: '경유',
  SETTING: '여기',
};

function createPin(type: CenterMarkerType, label?: string) {
  const pin = document.createElement('div');
  pin.className = `pin ${type}`;
  pin.innerHTML = `<b><span>${PIN_TEXTS[type]}</span></b>`;
  if (!label) return pin;
  const text = document.createElement('small');
  text.textContent = label;
  pin.prepend(text);
  return pin;
}

const centrePin = document.getElementById('middle') as HTMLElement;
const searchAnimation = document.getElementById('search') as HTMLElement;

const { map, moveTo, showUser } = createCityMap((position) =>
  sendToApp('DRAG_MAP', { address: addressInfo(position), position }),
);
map.on('dragstart', () => centrePin.classList.add('lifted'));
map.on('moveend', () => centrePin.classList.remove('lifted'));

const markers: Partial<Record<MapMarkerType, Marker>> = {};
const route: LayerGroup = layerGroup().addTo(map);

const sendToApp = connectToApp<ToChauffeurMap, FromChauffeurMap>({
  INIT: (place) => moveTo(place, 16),
  SET_CURRENT_LOCATION: showUser,
  MOVE_TO_LOCATION: (place) => moveTo(place),
  SET_CENTER_MARKER_TYPE: ({ type }) => centrePin.replaceChildren(...(type ? [createPin(type)] : [])),
  ADD_MARKER({ type, label, ...place }) {
    markers[type]?.remove();
    const icon = divIcon({ html: createPin(type, label), className: '', iconSize: [0, 0] });
    markers[type] = marker(latLng(place), { icon, interactive: false }).addTo(map);
  },
  REMOVE_MARKER: ({ type }) => void markers[type]?.remove(),
  SHOW_ROUTE({ start, end }) {
    const path = drive(start, end).path.map(latLng);
    route.clearLayers();
    for (const [color, weight] of [
      ['#fff', 10],
      ['#0084ff', 6],
    ] as const)
      route.addLayer(polyline(path, { color, weight, interactive: false }));
    const { x: width, y: height } = map.getSize();
    // The route must fit between the app's header and its sheet, which covers almost two thirds of a small phone's
    // page. The padding is a share of the map, which is higher than the page and begins above it: see `map.css`.
    map.fitBounds(polyline(path).getBounds(), {
      paddingTopLeft: [width * 0.12, height * 0.36],
      paddingBottomRight: [width * 0.12, height * 0.52],
    });
  },
  SET_MAP_DISABLE(isDisabled) {
    for (const gesture of [map.dragging, map.touchZoom, map.doubleClickZoom, map.scrollWheelZoom])
      gesture[isDisabled ? 'disable' : 'enable']();
  },
  SET_CALL_ANIMATION_ENABLE(isEnabled) {
    searchAnimation.hidden = !isEnabled;
  },
});

sendToApp('MAP_LOAD_SUCCESS', { isMapLoaded: true });
