import './signs.css';
import { divIcon, type Map as LeafletMap, type Marker, marker } from 'leaflet';
import type { NearbyServiceCategory } from '@/api/rest/nearby.types';
import { betweenFrames } from './betweenFrames';
import { latLng } from './cityMap';
import { figureOf, idOf, petrolOf, type Service } from './service';
import { type Box, meet } from './sheet';

export type Shown = {
  /** The shown places, nearest first. */
  places: readonly Service[];
  service: NearbyServiceCategory;
  isFavourites: boolean;
  /** The chosen place. Its sign is larger and has the name below it. */
  chosen?: Service;
};

/** The look of a sign. `kinds`: its classes in the style sheet. */
type Look = { service: NearbyServiceCategory; figure: string; kinds: string; name: string };

function signOf({ service, figure, kinds, name }: Look) {
  const sign = document.createElement('div');
  sign.className = `sign ${kinds}`;
  if (kinds.includes('dot')) return sign;
  sign.innerHTML = `<svg><use href="#${service}"></use></svg>${figure && `<span>${figure}</span>`}`;
  if (name) sign.append(Object.assign(document.createElement('small'), { textContent: name }));
  return sign;
}

/** Draws the signs of the places in and around the view. Signs that have not changed are not drawn again. */
export function signBoard(map: LeafletMap, onPick: (id: number, isCheapest: boolean) => void) {
  const signs = new Map<number, { look: string; marker: Marker }>();
  /** The number of the current drawing. The remaining steps of earlier drawings are dropped. */
  let round = 0;
  let shown: Shown = { places: [], service: '주유소', isFavourites: false };

  function put(place: Service, look: Look, isCheapest: boolean) {
    const id = idOf(place);
    const last = signs.get(id);
    if (last?.look === JSON.stringify(look)) return;
    last?.marker.remove();
    const icon = divIcon({ html: signOf(look), className: '', iconSize: [0, 0] });
    const sign = marker(latLng(place), { icon, zIndexOffset: look.name ? 10_000 : 0 }).addTo(map);
    sign.on('click', () => onPick(id, isCheapest));
    signs.set(id, { look: JSON.stringify(look), marker: sign });
  }

  function draw() {
    const { places, service, isFavourites, chosen } = shown;
    const lowest = Math.min(...places.map((place) => petrolOf(place) ?? Number.POSITIVE_INFINITY));
    const isCheapest = (place: Service) => petrolOf(place) === lowest;
    const view = map.getBounds().pad(0.2);
    const seen = places.filter((place) => view.contains(latLng(place)));
    // The first places get whole signs. Places whose sign would be covered become dots.
    const inOrder = new Set([...(chosen ? [chosen] : []), ...seen.filter(isCheapest), ...seen]);
    const ids = new Set([...inOrder].map(idOf));
    round += 1;
    const now = round;
    const later = (step: () => void) => betweenFrames(() => now === round && step());
    for (const [id, { marker }] of signs) {
      if (ids.has(id)) continue;
      later(() => {
        marker.remove();
        signs.delete(id);
      });
    }
    const taken: Box[] = [];
    for (const place of inOrder) {
      const { x, y } = map.latLngToLayerPoint(latLng(place));
      const figure = figureOf(place);
      const width = figure ? 20 + figure.length * 4 : 17;
      const box: Box = [x - width, y - 38, x + width, y];
      const isCovered = taken.some((other) => meet(other, box));
      if (!isCovered) taken.push(box);
      const kinds = {
        dot: isCovered,
        chosen: place === chosen,
        cheapest: isCheapest(place),
        busy: figure.startsWith('0/'),
        favourite: isFavourites,
      };
      const names = Object.entries(kinds).flatMap(([kind, isSo]) => (isSo ? [kind] : []));
      const look = { service, figure, kinds: names.join(' '), name: place === chosen ? place.name : '' };
      later(() => put(place, look, isCheapest(place)));
    }
  }

  map.on('moveend', draw);
  return (next: Shown) => {
    shown = next;
    draw();
  };
}
