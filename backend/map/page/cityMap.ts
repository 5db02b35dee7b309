import 'leaflet/dist/leaflet.css';
import './map.css';
import { divIcon, type LatLng, type LatLngTuple, Map as LeafletMap, type Marker, marker } from 'leaflet';
import type { Place } from '@/platform/position.types';
import { placeOf } from '../ground';
import { GroundLayer } from './tiles';

export const latLng = ({ latitude, longitude }: Place): LatLngTuple => [latitude, longitude];
const placeAt = ({ lat, lng }: LatLng): Place => ({ latitude: lat, longitude: lng });

/** The map of both pages. `onDrag` receives its middle after the user has moved it, not after the app has. */
export function cityMap(onDrag: (middle: Place) => void) {
  const map = new LeafletMap('map', {
    attributionControl: false,
    zoomControl: false,
    keyboard: false,
    trackResize: false,
    // Zooming does not move the middle, which the user may have chosen.
    touchZoom: 'center',
    doubleClickZoom: 'center',
    scrollWheelZoom: 'center',
    center: latLng(placeOf([0, 0])),
    zoom: 16,
    minZoom: 7,
    maxZoom: 18,
  });
  // A hidden page has no width, and no event of the window tells when it is shown.
  new ResizeObserver(([entry]) => {
    if (entry?.contentRect.width) map.invalidateSize({ animate: false });
  }).observe(map.getContainer());
  const addGround = () => new GroundLayer({ updateWhenIdle: false, keepBuffer: 3 }).addTo(map);
  // The map measures its names to place them, so it waits for their font.
  Promise.all([500, 600, 700].map((weight) => document.fonts.load(`${weight} 12px Pretendard`, '가'))).finally(
    addGround,
  );

  let isDragged = false;
  /** The middle that the app has chosen. The map may still be moving there. */
  let goal: Place | undefined;
  map.on('dragstart', () => {
    isDragged = true;
    goal = undefined;
  });
  map.on('moveend', () => {
    if (isDragged) onDrag(placeAt(map.getCenter()));
    isDragged = false;
  });

  let isPlaced = false;
  let me: Marker | undefined;
  return {
    map,
    middle: () => goal ?? placeAt(map.getCenter()),
    /** Moves the middle. The map jumps to the first position and to far ones, and glides to others. */
    moveTo(place: Place, zoom = map.getZoom()) {
      isDragged = false;
      map.setView(latLng(place), zoom, isPlaced ? undefined : { animate: false });
      isPlaced = true;
      goal = place;
    },
    showMe(place: Place) {
      me ??= marker(latLng(place), {
        icon: divIcon({ className: 'me', iconSize: [20, 20] }),
        interactive: false,
        zIndexOffset: -1000,
      }).addTo(map);
      me.setLatLng(latLng(place));
    },
  };
}
