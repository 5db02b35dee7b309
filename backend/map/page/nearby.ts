import type { FromNearbyMap, ToNearbyMap } from '@/features/nearby/map/mapMessages.types';
import type { Place } from '@/platform/position.types';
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
/** The place with the id, also when only the other list has it. */
const placeWith = (id: number) => [...shown(), ...found, ...favourites].find((place) => idOf(place) === id);
const draw = () => show({ places: shown(), service, isFavourites, chosen: placeWith(chosenId) });

/** The distance in words, as in the app's lists: "350m", "1.2km". */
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

/** The zoom at which the whole searched area can be seen. */
const FARTHEST = 12;

/** Whether one of the places can be seen with `around` in the middle. The app's header and sheet cover a part. */
const isOneInSight = (places: Service[], around: Place, zoom: number) =>
  places.some((place) => {
    const { x, y } = map.project(latLng(place), zoom).subtract(map.project(latLng(around), zoom));
    return Math.abs(x) < innerWidth / 2 - 24 && Math.abs(y) < innerHeight / 6;
  });

/** Moves to a position and zooms out until one of the places can be seen. If all are too far, it moves to the first. */
function lookAround(place: Place, nearest: number, places = found) {
  for (let zoom = nearest; zoom >= FARTHEST; zoom -= 1)
    if (isOneInSight(places, place, zoom)) return moveTo(place, zoom);
  moveTo(places[0] ?? place, nearest);
}

/** Moves only if none of the places can be seen. */
function lookFor(places: Service[]) {
  if (places.length > 0 && !isOneInSight(places, middle(), map.getZoom())) lookAround(middle(), map.getZoom(), places);
}

const idsOf = (places: Service[]) => places.map(idOf).join();

type List = Pick<ToNearbyMap['INIT'], 'serviceList' | 'selectedService'>;
/** Shows a list of places from the app. Returns whether they are other places than before. */
function take({ serviceList, selectedService }: List) {
  const isSame = idsOf(serviceList) === idsOf(found);
  [found, service] = [serviceList, selectedService];
  draw();
  return !isSame;
}

const tell = bridge<ToNearbyMap, FromNearbyMap>({
  INIT({ latitude, longitude, ...list }) {
    take(list);
    if (latitude === undefined || longitude === undefined) return lookAround(middle(), map.getZoom());
    showMe({ latitude, longitude });
    lookAround({ latitude, longitude }, 14);
  },
  CHANGE_SERVICE(list) {
    if (take(list) && !isFavourites) lookFor(found);
  },
  OPEN_SERVICE_DETAIL({ selectedServiceId }) {
    chosenId = selectedServiceId;
    draw();
    const place = placeWith(chosenId);
    if (place) moveTo(place, Math.max(14, map.getZoom()));
  },
  FAVORITES_LIST({ favoritesList, selectedService, ...view }) {
    const before = idsOf(shown());
    [favourites, service, isFavourites] = [favoritesList, selectedService, view.isFavorites];
    draw();
    if (!chosenId && idsOf(shown()) !== before) lookFor(shown());
  },
  MY_CURRENT_LOCATION({ latitude, longitude, ...list }) {
    take(list);
    showMe({ latitude, longitude });
    lookAround({ latitude, longitude }, map.getZoom());
  },
  CLICK_RESEARCH_BUTTON: () => tell('CLOSE_RESEARCH_BUTTON', { isDrag: false, address: '', position: middle() }),
});

tell('MAP_LOAD_SUCCESS', { isMapLoaded: true });
