import './nearby.css';
import { divIcon, type Marker, marker } from 'leaflet';
import type { NearbyServiceCategory } from '@/api/rest/nearby.types';
import type { FromNearbyMap, ToNearbyMap } from '@/features/nearby/mapMessages.types';
import { areaOf } from '../addresses';
import { metresBetween, pointOf } from '../ground';
import { bridge } from './bridge';
import { cityMap, latLng } from './cityMap';
import { type Box, meet } from './sheet';
import { idOf, lookOf, petrolOf, type Service, signOf } from './sign';

let service: NearbyServiceCategory = '주유소';
let found: Service[] = [];
let favourites: Service[] = [];
let isFavourites = false;
let chosen = 0;

const { map, moveTo, showMe, middle } = cityMap((position) =>
  tell('DRAG_MAP', { isDrag: true, address: areaOf(pointOf(position)).quarter, position }),
);
map.on('zoomend', makeRoom);

const signs = new Map<number, { look: string; marker: Marker; sign: HTMLElement }>();
const placeWith = (id: number) => [...found, ...favourites].find((place) => idOf(place) === id);

function draw() {
  const shown = isFavourites ? favourites : found;
  const lowest = Math.min(...shown.map((place) => petrolOf(place) ?? Number.POSITIVE_INFINITY));
  const ids = new Set([...shown.map(idOf), chosen]);
  for (const [id, { marker }] of signs) {
    if (ids.has(id)) continue;
    marker.remove();
    signs.delete(id);
  }
  for (const id of ids) {
    const place = placeWith(id);
    if (!place) continue;
    const marks = { cheapest: petrolOf(place) === lowest, favourite: isFavourites, chosen: id === chosen };
    const look = lookOf(place, service, marks);
    const last = signs.get(id);
    if (last?.look === JSON.stringify(look)) continue;
    last?.marker.remove();
    const sign = signOf(look);
    const icon = divIcon({ html: sign, className: '', iconSize: [0, 0] });
    const put = marker(latLng(place), { icon, zIndexOffset: marks.chosen ? 10_000 : 0 }).addTo(map);
    put.on('click', () => choose(id, marks.cheapest));
    signs.set(id, { look: JSON.stringify(look), marker: put, sign });
  }
  makeRoom();
}

/** Where signs would cover each other, the nearest place keeps its own and the others become dots. */
function makeRoom() {
  const taken: Box[] = [];
  const rank = ({ sign }: { sign: HTMLElement }) =>
    Number(sign.matches('.chosen')) * 2 + Number(sign.matches('.cheapest'));
  for (const { marker, sign } of [...signs.values()].sort((one, other) => rank(other) - rank(one))) {
    const { x, y } = map.latLngToLayerPoint(marker.getLatLng());
    const width = sign.querySelector('span') ? 42 : 17;
    const box: Box = [x - width, y - 38, x + width, y];
    const isCovered = taken.some((other) => meet(other, box));
    sign.classList.toggle('dot', isCovered);
    if (!isCovered) taken.push(box);
  }
}

/** "350m" and "1.2km", as the app's lists have it. */
function distanceOf({ distance, ...place }: Service) {
  const km = distance ?? metresBetween(pointOf(place), pointOf(middle())) / 1000;
  return km > 1 ? `${(Math.round(km * 10) / 10).toFixed(1)}km` : `${Math.round(km * 1000)}m`;
}

function choose(id: number, isPrice: boolean) {
  const item = placeWith(id);
  if (!item) return;
  const isNearest = found[0] !== undefined && idOf(found[0]) === id;
  const [distance, isPartner] = [distanceOf(item), item.is_partner === 1];
  tell('MARKER_CLICK', { id, item, distance, isPartner, isPrice, isLocation: isNearest });
}

/** Places that are all out of sight, such as those of a search by name, bring the map to the first of them. */
function take({ serviceList, selectedService }: Pick<ToNearbyMap['INIT'], 'serviceList' | 'selectedService'>) {
  const isSame = serviceList.map(idOf).join() === found.map(idOf).join();
  [found, service] = [serviceList, selectedService];
  draw();
  const [first] = found;
  if (!isSame && first && !found.some((place) => map.getBounds().contains(latLng(place)))) moveTo(first);
}

const tell = bridge<ToNearbyMap, FromNearbyMap>({
  INIT({ latitude, longitude, ...list }) {
    if (latitude !== undefined && longitude !== undefined) {
      showMe({ latitude, longitude });
      moveTo({ latitude, longitude }, 14);
    }
    take(list);
  },
  CHANGE_SERVICE: take,
  OPEN_SERVICE_DETAIL({ selectedServiceId }) {
    chosen = selectedServiceId;
    draw();
    const place = placeWith(chosen);
    if (place) moveTo(place, Math.max(15, map.getZoom()));
  },
  FAVORITES_LIST({ favoritesList, selectedService, ...view }) {
    [favourites, service, isFavourites] = [favoritesList, selectedService, view.isFavorites];
    draw();
  },
  MY_CURRENT_LOCATION({ latitude, longitude, ...list }) {
    showMe({ latitude, longitude });
    moveTo({ latitude, longitude });
    take(list);
  },
  CLICK_RESEARCH_BUTTON: () => tell('CLOSE_RESEARCH_BUTTON', { isDrag: false, address: '', position: middle() }),
});

tell('MAP_LOAD_SUCCESS', { isMapLoaded: true });
