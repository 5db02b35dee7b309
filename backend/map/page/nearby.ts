import type { FromNearbyMap, ToNearbyMap } from '@/features/nearby/map/mapMessages.types';
import { areaOf } from '../addresses';
import { metresBetween, pointOf } from '../ground';
import { bridge } from './bridge';
import { cityMap, latLng } from './cityMap';
import { idOf, type Service } from './service';
import { type Shown, signBoard } from './signs';

const { map, moveTo, showMe, middle } = cityMap((position) =>
  tell('DRAG_MAP', { isDrag: true, address: areaOf(pointOf(position)).quarter, position }),
);
const show = signBoard(map, pick);

let service: Shown['service'] = '주유소';
let found: Service[] = [];
let favourites: Service[] = [];
let isFavourites = false;
let chosenId = 0;

const shown = () => (isFavourites ? favourites : found);
/** Also one that the list has no longer, or the other list. */
const placeWith = (id: number) => [...shown(), ...found, ...favourites].find((place) => idOf(place) === id);
const draw = () => show({ places: shown(), service, isFavourites, chosen: placeWith(chosenId) });

/** "350m" and "1.2km", as the app's lists have it. */
function distanceOf({ distance, ...place }: Service) {
  const km = distance ?? metresBetween(pointOf(place), pointOf(middle())) / 1000;
  return km > 1 ? `${(Math.round(km * 10) / 10).toFixed(1)}km` : `${Math.round(km * 1000)}m`;
}

function pick(id: number, isPrice: boolean) {
  const item = placeWith(id);
  if (!item) return;
  const [distance, isPartner, isLocation] = [
    distanceOf(item),
    item.is_partner === 1,
    idOf(item) === (found[0] && idOf(found[0])),
  ];
  tell('MARKER_CLICK', { id, item, distance, isPartner, isPrice, isLocation });
}

/** A list whose places are all out of sight, such as that of a search by name, brings the map to the first of them. */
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
    chosenId = selectedServiceId;
    draw();
    const place = placeWith(chosenId);
    if (place) moveTo(place, Math.max(14, map.getZoom()));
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
