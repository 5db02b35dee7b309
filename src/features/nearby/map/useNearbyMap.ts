import { useCallback, useEffect, useMemo, useRef, useState } from 'react';
import { messageIn, placeIn, textIn } from '@/api/rest/mapLookup';
import type { NearbyServiceCategory } from '@/api/rest/nearby.types';
import { settings } from '@/core/settings';
import { originOf } from '@/platform/address';
import type { Place } from '@/platform/position.types';
import type { PageHandle } from '@/platform/webView.types';
import { type ChosenPlace, distanceText, isPlace, type NearbyPlace, placeIdOf } from '../places';
import type { FromNearbyMap, ToNearbyMap } from './mapMessages.types';

const ADDRESS = `${settings.KAVRIN_WEBVIEW_URL}/find-service/tmap/`;
const isMapPage = (address: string) => originOf(address) === originOf(ADDRESS);
/** Milliseconds that the page still needs for drawing after it has reported that it is ready. */
const DRAWING = 300;

type Shown = {
  selectedService: NearbyServiceCategory;
  /** Undefined while it loads, like the favourites. */
  serviceList?: NearbyPlace[];
  /** The place whose details are open. */
  selected?: NearbyPlace;
  favoritesList?: NearbyPlace[];
  isFavorites: boolean;
  /** The position of the phone. */
  location?: Place;
  /** That position is a new one, found when the user has come back to the app. */
  hasTravelled: boolean;
  /** The places are searched around another position. */
  isElsewhere: boolean;
};
type Dragged = { isDrag: boolean; address: string; position?: Place };
/** The parts of a message from the page. Each is checked before it is used. */
type Parts<Type extends keyof FromNearbyMap> = { [Part in keyof FromNearbyMap[Type]]?: unknown };
type Answers = { onPick: (place: ChosenPlace) => unknown; onReady: () => unknown };

/** Whether the page can draw the place. A place without a position would keep the page from drawing the others. */
const hasPosition = ({ latitude, longitude }: NearbyPlace) => !!latitude && !!longitude;
const useDrawable = (places?: NearbyPlace[]) => useMemo(() => (places ? places.filter(hasPosition) : []), [places]);

/** The list with the chosen place, which may be far from the others. Of that place itself the page gets only the id. */
function useWithChosen(places: NearbyPlace[], chosen?: NearbyPlace) {
  return useMemo(() => {
    const isListed = (id: number) => places.some((place) => placeIdOf(place) === id);
    return !chosen || !hasPosition(chosen) || isListed(placeIdOf(chosen)) ? places : [...places, chosen];
  }, [places, chosen]);
}

const isSame = (one?: Place, other?: Place) => one?.latitude === other?.latitude && one?.longitude === other?.longitude;

/** Tells the map page what the screen shows, and receives what the user does on the map. */
export function useNearbyMap(shown: Shown, { onPick, onReady }: Answers) {
  const { selectedService, selected, isFavorites, location, hasTravelled, isElsewhere } = shown;
  const selectedServiceId = selected ? placeIdOf(selected) : 0;
  const serviceList = useWithChosen(useDrawable(shown.serviceList), selected);
  const favoritesList = useDrawable(shown.favoritesList);
  const page = useRef<PageHandle>(null);
  /** The number of times that the page has started. Phones load it again when its process has died. */
  const [starts, setStarts] = useState(0);
  const [dragged, setDragged] = useState<Dragged>();
  /** What the screen shows now, and `sentLocation`: the position of the phone that the page knows. */
  const latest = useRef({ serviceList, selectedService, dragged, starts, sentLocation: location });
  Object.assign(latest.current, { serviceList, selectedService, dragged, starts });

  const tell = useCallback(
    <Type extends keyof ToNearbyMap>(type: Type, data: ToNearbyMap[Type]) =>
      page.current?.post(JSON.stringify({ type, data })),
    [],
  );

  const showMe = useCallback(
    (place: Place) => {
      const { serviceList, selectedService } = latest.current;
      latest.current.sentLocation = place;
      tell('MY_CURRENT_LOCATION', { ...place, serviceList, selectedService });
    },
    [tell],
  );

  // Messages before the page has started are lost. INIT brings the list then, and the other messages follow.
  useEffect(() => {
    if (latest.current.starts) tell('CHANGE_SERVICE', { serviceList, orderBy: 'distance', selectedService });
  }, [tell, serviceList, selectedService]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the page forgets the chosen place with each new category
  useEffect(() => {
    if (starts) tell('OPEN_SERVICE_DETAIL', { selectedServiceId });
  }, [tell, starts, selectedServiceId, selectedService]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the page expects the favourites with each chosen place
  useEffect(() => {
    if (starts) tell('FAVORITES_LIST', { favoritesList, orderBy: 'distance', selectedService, isFavorites });
  }, [tell, starts, selectedServiceId, favoritesList, selectedService, isFavorites]);
  useEffect(() => {
    const { starts, dragged, sentLocation } = latest.current;
    // A map that the user has moved, or that shows a chosen place, stays where it is. After a journey it follows the list.
    if ((dragged && !hasTravelled) || selectedServiceId || isElsewhere) return;
    if (!starts || !location || isSame(location, sentLocation)) return;
    setDragged(undefined);
    showMe(location);
  }, [location, hasTravelled, selectedServiceId, isElsewhere, showMe]);

  const drag = ({ isDrag, address, position }: Parts<'DRAG_MAP'>) =>
    setDragged({ isDrag: !!isDrag, address: textIn(address), position: placeIn(position) });
  const readers: { [Type in keyof FromNearbyMap]: (data: Parts<Type>) => void } = {
    MAP_LOAD_SUCCESS({ isMapLoaded }) {
      latest.current.sentLocation = location;
      tell('INIT', { ...location, serviceList, orderBy: 'distance', selectedService });
      setStarts(starts + 1);
      if (isMapLoaded) setTimeout(onReady, DRAWING);
    },
    MARKER_CLICK({ item, distance, isPartner, isLocation }) {
      if (!isPlace(item)) return;
      const shown = textIn(distance) || distanceText(item.distance);
      onPick({ place: item, distance: shown, isPartner: !!isPartner, isLocation: !!isLocation });
      setDragged(undefined);
    },
    DRAG_MAP: drag,
    CLOSE_RESEARCH_BUTTON: drag,
  };

  return {
    page: {
      ref: page,
      source: { uri: ADDRESS },
      allow: isMapPage,
      onMessage(text: string, origin: string) {
        const { type, data } = messageIn(text);
        if (isMapPage(origin) && Object.hasOwn(readers, type)) readers[type as keyof FromNearbyMap](data);
      },
    },
    /** The name of the area to which the user has dragged the map; else empty. */
    reSearchAddress: (dragged?.isDrag && dragged.position && dragged.address) || '',
    dragged: dragged?.position,
    forgetDrag: () => setDragged(undefined),
    showMe,
    searchHere: () => tell('CLICK_RESEARCH_BUTTON', {}),
  };
}
