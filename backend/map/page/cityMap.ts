import 'leaflet/dist/leaflet.css';
import './map.css';
import { divIcon, type LatLng, type LatLngTuple, Map as LeafletMap, type Marker, marker } from 'leaflet';
import type { Place } from '@/platform/position.types';
import { MAP_CENTRE } from '../ground';
import { GroundLayer } from './tiles';

export const latLng = ({ latitude, longitude }: Place): LatLngTuple => [latitude, longitude];
const placeAt = ({ lat, lng }: LatLng): Place => ({ latitude: lat, longitude: lng });

/**
 * The map of the pages `nearby.ts` and `chauffeur.ts`. `onDrag` receives the centre when the user has moved the map,
 * but not when the app has.
 */
export function createCityMap(onDrag: (centre: Place) => void) {
  const map = new LeafletMap('map', {
    attributionControl: false,
    zoomControl: false,
    keyboard: false,
    trackResize: false,
    // Zooming keeps the centre, which the user may have chosen.
    touchZoom: 'center',
    doubleClickZoom: 'center',
    scrollWheelZoom: 'center',
    center: latLng(MAP_CENTRE),
    zoom: 16,
    minZoom: 7,
    maxZoom: 18,
  });
  // A hidden page has no width, and the window has no event for when the page becomes visible.
  new ResizeObserver(([entry]) => {
    if (entry?.contentRect.width) map.invalidateSize({ animate: false });
  }).observe(map.getContainer());
  const addGroundLayer = () => new GroundLayer({ updateWhenIdle: false, keepBuffer: 3 }).addTo(map);
  // The map measures the names on it to find room for them, so it waits for their font.
  Promise.all([500, 600, 700].map((weight) => document.fonts.load(`${weight} 12px Pretendard`, '가'))).finally(
    addGroundLayer,
  );

  let isDragged = false;
  /** The centre that the app has set. The map may still be moving there. */
  let targetCentre: Place | undefined;
  map.on('dragstart', () => {
    isDragged = true;
    targetCentre = undefined;
  });
  map.on('moveend', () => {
    if (isDragged) onDrag(placeAt(map.getCenter()));
    isDragged = false;
  });

  let hasPosition = false;
  let userMarker: Marker | undefined;
  return {
    map,
    centre: () => targetCentre ?? placeAt(map.getCenter()),
    /** Moves the centre. The map jumps to the first position and to distant ones, and glides to others. */
    moveTo(place: Place, zoom = map.getZoom()) {
      isDragged = false;
      map.setView(latLng(place), zoom, hasPosition ? undefined : { animate: false });
      hasPosition = true;
      targetCentre = place;
    },
    showUser(place: Place) {
      userMarker ??= marker(latLng(place), {
        icon: divIcon({ className: 'me', iconSize: [20, 20] }),
        interactive: false,
        zIndexOffset: -1000,
      }).addTo(map);
      userMarker.setLatLng(latLng(place));
    },
  };
}
