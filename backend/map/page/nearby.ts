import type { FromNearbyMap, ToNearbyMap } from '@/features/nearby/map/mapMessages.types';
import type { Place } from '@/platform/position.types';
import { areaOf } from '../addresses';
import { pointOf } from '../ground';
import { connectToApp } from './bridge';
import { createCityMap, latLng } from './cityMap';
import { createPlaceMarkers, type MarkerState } from './markers';
import { idOf, type NearbyPlace } from './nearbyPlace';

const { map, moveTo, showUser, centre } = createCityMap((position) => {
  const { city, ward, quarter } = areaOf(pointOf(position));
  // Outside 서울 the name of an area is long: "경기도 성남시 분당구 판교동".
  const address = city === '서울특별시' ? quarter : `${city} ${ward} ${quarter}`;
  sendToApp('DRAG_MAP', { isDrag: true, address, position });
});
const drawMarkers = createPlaceMarkers(map, handleClick);

let category: MarkerState['category'] = '주유소';
let places: NearbyPlace[] = [];
let favourites: NearbyPlace[] = [];
let isFavourites = false;
let selectedId = 0;

const visiblePlaces = () => (isFavourites ? favourites : places);
/** Finds a place in any of the lists, the visible one first. */
const findPlace = (id: number) => [...visiblePlaces(), ...places, ...favourites].find((place) => idOf(place) === id);
const draw = () => drawMarkers({ places: visiblePlaces(), category, isFavourites, selected: findPlace(selectedId) });

/** The distance in words, as in the app's lists: "350m", "1.2km". Empty if the app does not know it. */
function distanceOf({ distance: km }: NearbyPlace) {
  if (typeof km !== 'number') return '';
  return km > 1 ? `${(Math.round(km * 10) / 10).toFixed(1)}km` : `${Math.round(km * 1000)}m`;
}

function handleClick(id: number, isCheapest: boolean) {
  const item = findPlace(id);
  if (!item) return;
  // The app sends the places in the order of their distance.
  const [nearest] = places;
  const isNearest = nearest !== undefined && idOf(nearest) === id;
  sendToApp('MARKER_CLICK', {
    id,
    item,
    distance: distanceOf(item),
    isPartner: item.is_partner === 1,
    isPrice: isCheapest,
    isLocation: isNearest,
  });
}

/** At this zoom the whole area of the search is visible. */
const MIN_ZOOM = 12;

/** Whether one of the places would be visible around this centre, between the app's header and sheet. */
const isAnyVisible = (listedPlaces: NearbyPlace[], centreOfView: Place, zoom: number) =>
  listedPlaces.some((place) => {
    const { x, y } = map.project(latLng(place), zoom).subtract(map.project(latLng(centreOfView), zoom));
    return Math.abs(x) < innerWidth / 2 - 24 && Math.abs(y) < innerHeight / 6;
  });

/**
 * Moves to a position and zooms out until one of the places is visible. If all are too far away, moves to `fallback`, by
 * default the first of them.
 */
function moveWithPlaces(
  position: Place,
  maxZoom: number,
  listedPlaces = places,
  fallback: Place = listedPlaces[0] ?? position,
) {
  // The page may open below another screen. It then has no width, and no place would count as visible.
  if (innerWidth === 0) return moveTo(position, maxZoom);
  for (let zoom = maxZoom; zoom >= MIN_ZOOM; zoom -= 1)
    if (isAnyVisible(listedPlaces, position, zoom)) return moveTo(position, zoom);
  moveTo(fallback, maxZoom);
}

/** Moves the map only if none of the places is visible. */
function ensureVisible(listedPlaces: NearbyPlace[]) {
  if (listedPlaces.length === 0 || isAnyVisible(listedPlaces, centre(), map.getZoom())) return;
  moveWithPlaces(centre(), map.getZoom(), listedPlaces);
}

const idsOf = (places: NearbyPlace[]) => places.map(idOf).join();

type PlaceList = Pick<ToNearbyMap['INIT'], 'serviceList' | 'selectedService'>;
/** Shows a list of places from the app. Returns whether the places differ from those before. */
function updatePlaces({ serviceList, selectedService }: PlaceList) {
  const isSame = idsOf(serviceList) === idsOf(places);
  [places, category] = [serviceList, selectedService];
  draw();
  return !isSame;
}

const sendToApp = connectToApp<ToNearbyMap, FromNearbyMap>({
  INIT({ latitude, longitude, ...list }) {
    updatePlaces(list);
    if (latitude === undefined || longitude === undefined) return moveWithPlaces(centre(), map.getZoom());
    showUser({ latitude, longitude });
    moveWithPlaces({ latitude, longitude }, 14);
    // The map has moved, but not by the user's hand.
    sendToApp('DRAG_MAP', { isDrag: false, address: '', position: centre() });
  },
  CHANGE_SERVICE(list) {
    if (updatePlaces(list) && !isFavourites) ensureVisible(places);
  },
  OPEN_SERVICE_DETAIL({ selectedServiceId }) {
    selectedId = selectedServiceId;
    draw();
    const place = findPlace(selectedId);
    if (place) moveTo(place, Math.max(14, map.getZoom()));
  },
  FAVORITES_LIST({ favoritesList, selectedService, isFavorites }) {
    const previousIds = idsOf(visiblePlaces());
    [favourites, category, isFavourites] = [favoritesList, selectedService, isFavorites];
    draw();
    if (!selectedId && idsOf(visiblePlaces()) !== previousIds) ensureVisible(visiblePlaces());
  },
  MY_CURRENT_LOCATION({ latitude, longitude, ...list }) {
    updatePlaces(list);
    const position = { latitude, longitude };
    showUser(position);
    // The places may still be those of a search in another town.
    moveWithPlaces(position, map.getZoom(), places, position);
  },
  CLICK_RESEARCH_BUTTON: () => sendToApp('CLOSE_RESEARCH_BUTTON', { isDrag: false, address: '', position: centre() }),
});

sendToApp('MAP_LOAD_SUCCESS', { isMapLoaded: true });
