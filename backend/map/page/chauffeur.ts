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
import { bridge } from './bridge';
import { cityMap, latLng } from './cityMap';

const WORDS: Record<CenterMarkerType, string> = {
  DEPARTURE: '출발',
  ARRIVAL: '도착',
  WAYPOINT: '경유',
  SETTING: '여기',
};

function pinOf(type: CenterMarkerType, label?: string) {
  const pin = document.createElement('div');
  pin.className = `pin ${type}`;
  pin.innerHTML = `<b><span>${WORDS[type]}</span></b>`;
  if (!label) return pin;
  const text = document.createElement('small');
  text.textContent = label;
  pin.prepend(text);
  return pin;
}

const middle = document.getElementById('middle') as HTMLElement;
const search = document.getElementById('search') as HTMLElement;

const { map, moveTo, showMe } = cityMap((position) => tell('DRAG_MAP', { address: addressInfo(position), position }));
map.on('dragstart', () => middle.classList.add('lifted'));
map.on('moveend', () => middle.classList.remove('lifted'));

const markers: Partial<Record<MapMarkerType, Marker>> = {};
const route: LayerGroup = layerGroup().addTo(map);

const tell = bridge<ToChauffeurMap, FromChauffeurMap>({
  INIT: (place) => moveTo(place, 16),
  SET_CURRENT_LOCATION: showMe,
  MOVE_TO_LOCATION: (place) => moveTo(place),
  SET_CENTER_MARKER_TYPE: ({ type }) => middle.replaceChildren(...(type ? [pinOf(type)] : [])),
  ADD_MARKER({ type, label, ...place }) {
    markers[type]?.remove();
    const icon = divIcon({ html: pinOf(type, label), className: '', iconSize: [0, 0] });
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
    // Between the header and the sheet that lie over the page; on a small phone the sheet covers almost two thirds of it.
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
    search.hidden = !isEnabled;
  },
});

tell('MAP_LOAD_SUCCESS', { isMapLoaded: true });
