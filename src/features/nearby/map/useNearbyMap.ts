import { useCallback, useEffect, useMemo, useRef, useState } from 'react';
import { messageIn, placeIn, textIn } from '@/api/rest/mapLookup';
import type { NearbyServiceCategory } from '@/api/rest/nearby.types';
import { settings } from '@/core/settings';
import { originOf } from '@/platform/address';
import type { Place } from '@/platform/position.types';
import type { PageHandle } from '@/platform/webView.types';
import { distanceText, isPlace, type NearbyPlace, type PlaceSelection, placeIdOf } from '../places';
import type { FromNearbyMap, ToNearbyMap } from './mapMessages.types';

const PAGE_URL = `${settings.KAVRIN_WEBVIEW_URL}/find-service/tmap/`;
const isMapPage = (address: string) => originOf(address) === originOf(PAGE_URL);
/** Milliseconds that the page still needs for drawing after it has reported that it is ready. */
const DRAW_TIME = 300;

type ScreenState = {
  selectedService: NearbyServiceCategory;
  /** Undefined while it loads, like the favourites. */
  serviceList?: NearbyPlace[];
  /** The place whose details are open. */
  selectedPlace?: NearbyPlace;
  favoritesList?: NearbyPlace[];
  /** The map shows the favourites in place of the list. */
  isFavorites: boolean;
  /** The position of the phone. */
  location?: Place;
  /** Whether `location` has changed while the user was in another app. */
  hasMovedInBackground: boolean;
  /** The places are searched around another position. */
  isSearchElsewhere: boolean;
};
type DraggedMap = { address: string; position?: Place };
/** The data of a message from the page. Each field is checked before it is used. */
type UncheckedData<Type extends keyof FromNearbyMap> = { [Part in keyof FromNearbyMap[Type]]?: unknown };
type Callbacks = { onMarkerPress: (place: PlaceSelection) => unknown; onReady: () => unknown };

/** Whether the page can draw the place. A place without a position would keep the page from drawing the others. */
const hasPosition = ({ latitude, longitude }: NearbyPlace) => !!latitude && !!longitude;
const useDrawablePlaces = (places?: NearbyPlace[]) =>
  useMemo(() => (places ? places.filter(hasPosition) : []), [places]);

/**
 * The list with the selected place, which may be missing there because it is far away. The page gets only the id of
 * that place and looks it up in this list.
 */
function useListWithSelected(places: NearbyPlace[], selectedPlace?: NearbyPlace) {
  return useMemo(() => {
    const isListed = (id: number) => places.some((place) => placeIdOf(place) === id);
    return !selectedPlace || !hasPosition(selectedPlace) || isListed(placeIdOf(selectedPlace))
      ? places
      : [...places, selectedPlace];
  }, [places, selectedPlace]);
}

const isSame = (a?: Place, b?: Place) => a?.latitude === b?.latitude && a?.longitude === b?.longitude;

/** Tells the map page what the screen shows, and receives what the user does on the map. */
export function useNearbyMap(screenState: ScreenState, { onMarkerPress, onReady }: Callbacks) {
  const { selectedService, selectedPlace, isFavorites, location, hasMovedInBackground, isSearchElsewhere } =
    screenState;
  const selectedServiceId = selectedPlace ? placeIdOf(selectedPlace) : 0;
  const serviceList = useListWithSelected(useDrawablePlaces(screenState.serviceList), selectedPlace);
  const favoritesList = useDrawablePlaces(screenState.favoritesList);
  const page = useRef<PageHandle>(null);
  const [draggedMap, setDraggedMap] = useState<DraggedMap>();
  /**
   * The values of the last render, and `sentLocation`: the position of the phone that the page knows. `isDragged`: the
   * user has moved the map away from there. `hasStarted`: the page can take messages.
   */
  const latest = useRef({
    serviceList,
    selectedService,
    sentLocation: location,
    isDragged: false,
    hasStarted: false,
  });
  Object.assign(latest.current, { serviceList, selectedService });

  const postMessage = useCallback(<Type extends keyof ToNearbyMap>(type: Type, data: ToNearbyMap[Type]) => {
    // Until the page has started, messages are lost.
    if (latest.current.hasStarted) page.current?.post(JSON.stringify({ type, data }));
  }, []);

  const forgetDrag = useCallback(() => {
    latest.current.isDragged = false;
    setDraggedMap(undefined);
  }, []);
  /** Without a position, the map moves as soon as the phone has found it. */
  const centerOnUser = useCallback(
    (place?: Place) => {
      forgetDrag();
      if (!place) return;
      const { serviceList, selectedService } = latest.current;
      latest.current.sentLocation = place;
      postMessage('MY_CURRENT_LOCATION', { ...place, serviceList, selectedService });
    },
    [postMessage, forgetDrag],
  );

  useEffect(() => {
    postMessage('CHANGE_SERVICE', { serviceList, orderBy: 'distance', selectedService });
  }, [postMessage, serviceList, selectedService]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the page forgets the selected place with each new category
  const sendSelected = useCallback(
    () => postMessage('OPEN_SERVICE_DETAIL', { selectedServiceId }),
    [postMessage, selectedServiceId, selectedService],
  );
  useEffect(sendSelected, [sendSelected]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the page expects the favourites with each selected place
  const sendFavorites = useCallback(
    () => postMessage('FAVORITES_LIST', { favoritesList, orderBy: 'distance', selectedService, isFavorites }),
    [postMessage, selectedServiceId, favoritesList, selectedService, isFavorites],
  );
  useEffect(sendFavorites, [sendFavorites]);
  useEffect(() => {
    const { hasStarted, isDragged, sentLocation } = latest.current;
    // The map does not move to the user's position while a place is open or places are searched elsewhere. After a
    // drag it moves only if the user has come back to the app at another place.
    if ((isDragged && !hasMovedInBackground) || selectedServiceId || isSearchElsewhere) return;
    if (!hasStarted || !location || isSame(location, sentLocation)) return;
    centerOnUser(location);
  }, [location, hasMovedInBackground, selectedServiceId, isSearchElsewhere, centerOnUser]);

  /** The page also reports, with `isDrag` false, that the map has moved by itself. */
  const handleDrag = ({ isDrag, address, position }: UncheckedData<'DRAG_MAP'>) => {
    if (isDrag) latest.current.isDragged = true;
    setDraggedMap(isDrag ? { address: textIn(address), position: placeIn(position) } : undefined);
  };
  const messageHandlers: { [Type in keyof FromNearbyMap]: (data: UncheckedData<Type>) => void } = {
    MAP_LOAD_SUCCESS({ isMapLoaded }) {
      // Phones load the page again when its process has died.
      forgetDrag();
      Object.assign(latest.current, { sentLocation: location, hasStarted: true });
      postMessage('INIT', { ...location, serviceList, orderBy: 'distance', selectedService });
      sendSelected();
      sendFavorites();
      if (isMapLoaded) setTimeout(onReady, DRAW_TIME);
    },
    MARKER_CLICK({ item, distance, isPartner, isLocation }) {
      if (!isPlace(item)) return;
      // Of a place that was sent without a distance, the page can only make one up.
      const isLocated = typeof item.distance === 'number';
      const distanceLabel = isLocated ? textIn(distance) || distanceText(item.distance) : '';
      const isNearest = !!isLocation && isLocated;
      onMarkerPress({ place: item, distance: distanceLabel, isPartner: !!isPartner, isLocation: isNearest });
      setDraggedMap(undefined);
    },
    DRAG_MAP: handleDrag,
    CLOSE_RESEARCH_BUTTON: handleDrag,
  };

  return {
    page: {
      ref: page,
      source: { uri: PAGE_URL },
      shouldLoad: isMapPage,
      onMessage(text: string, origin: string) {
        const { type, data } = messageIn(text);
        if (isMapPage(origin) && Object.hasOwn(messageHandlers, type))
          messageHandlers[type as keyof FromNearbyMap](data);
      },
    },
    /** The name of the area to which the user has dragged the map; else empty. */
    reSearchAddress: (draggedMap?.position && draggedMap.address) || '',
    /** The centre of the map after a drag. */
    draggedPosition: draggedMap?.position,
    clearDrag: () => setDraggedMap(undefined),
    centerOnUser,
    sendReSearchClick: () => postMessage('CLICK_RESEARCH_BUTTON', {}),
  };
}
