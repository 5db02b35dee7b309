import './markers.css';
import { divIcon, type Map as LeafletMap, type Marker, marker } from 'leaflet';
import type { NearbyServiceCategory } from '@/api/rest/nearby.types';
import { latLng } from './cityMap';
import { drawBetweenFrames } from './drawBetweenFrames';
import { idOf, markerText, type NearbyPlace, petrolOf } from './nearbyPlace';
import { type Box, overlap } from './pixels';

export type MarkerState = {
  /** The nearest place comes first. */
  places: readonly NearbyPlace[];
  category: NearbyServiceCategory;
  isFavourites: boolean;
  /** The place whose details are open. Its marker is larger and has the name below it. */
  selected?: NearbyPlace;
};

/** Everything that a marker shows. `classNames`: for markers.css. */
type MarkerLook = { category: NearbyServiceCategory; text: string; classNames: string; name: string };

function createMarkerElement({ category, text, classNames, name }: MarkerLook) {
  const element = document.createElement('div');
  element.className = `marker ${classNames}`;
  if (classNames.includes('dot')) return element;
  element.innerHTML = `<svg><use href="#${category}"></use></svg>${text && `<span>${text}</span>`}`;
  if (name) element.append(Object.assign(document.createElement('small'), { textContent: name }));
  return element;
}

/** Draws the markers of the places in and around the visible part of the map. Unchanged markers are not drawn again. */
export function createPlaceMarkers(map: LeafletMap, onClick: (id: number, isCheapest: boolean) => void) {
  const markers = new Map<number, { look: string; marker: Marker }>();
  /** Counts the drawings: a new one drops the remaining steps of the one before. */
  let drawingId = 0;
  let state: MarkerState = { places: [], category: '주유소', isFavourites: false };

  function updateMarker(place: NearbyPlace, look: MarkerLook, isCheapest: boolean) {
    const id = idOf(place);
    const previous = markers.get(id);
    if (previous?.look === JSON.stringify(look)) return;
    previous?.marker.remove();
    const icon = divIcon({ html: createMarkerElement(look), className: '', iconSize: [0, 0] });
    const newMarker = marker(latLng(place), { icon, zIndexOffset: look.name ? 10_000 : 0 }).addTo(map);
    newMarker.on('click', () => onClick(id, isCheapest));
    markers.set(id, { look: JSON.stringify(look), marker: newMarker });
  }

  function draw() {
    const { places, category, isFavourites, selected } = state;
    const lowestPrice = Math.min(...places.map((place) => petrolOf(place) ?? Number.POSITIVE_INFINITY));
    const isCheapest = (place: NearbyPlace) => petrolOf(place) === lowestPrice;
    const view = map.getBounds().pad(0.2);
    const visiblePlaces = places.filter((place) => view.contains(latLng(place)));
    // The first places get full markers. A place whose marker would overlap another one becomes a dot.
    const orderedPlaces = new Set([
      ...(selected ? [selected] : []),
      ...visiblePlaces.filter(isCheapest),
      ...visiblePlaces,
    ]);
    const ids = new Set([...orderedPlaces].map(idOf));
    drawingId += 1;
    const thisDrawing = drawingId;
    const schedule = (step: () => void) => drawBetweenFrames(() => thisDrawing === drawingId && step());
    for (const [id, { marker }] of markers) {
      if (ids.has(id)) continue;
      schedule(() => {
        marker.remove();
        markers.delete(id);
      });
    }
    const usedBoxes: Box[] = [];
    for (const place of orderedPlaces) {
      const { x, y } = map.latLngToLayerPoint(latLng(place));
      const text = markerText(place);
      // The pixels that a full marker takes with the styles of markers.css. Its tip points to the place.
      const halfWidth = text ? 20 + text.length * 4 : 17;
      const box: Box = [x - halfWidth, y - 38, x + halfWidth, y];
      const isCovered = usedBoxes.some((usedBox) => overlap(usedBox, box));
      if (!isCovered) usedBoxes.push(box);
      const classes = {
        dot: isCovered,
        selected: place === selected,
        cheapest: isCheapest(place),
        // "0/2": none of two chargers is free.
        busy: text.startsWith('0/'),
        favourite: isFavourites,
      };
      const classNames = Object.entries(classes)
        .flatMap(([className, isSet]) => (isSet ? [className] : []))
        .join(' ');
      const look = { category, text, classNames, name: place === selected ? place.name : '' };
      schedule(() => updateMarker(place, look, isCheapest(place)));
    }
  }

  map.on('moveend', draw);
  return (newState: MarkerState) => {
    state = newState;
    draw();
  };
}
