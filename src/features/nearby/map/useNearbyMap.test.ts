import { act, renderHook } from '@testing-library/react-native';
import type { GasStation } from '@/api/rest/nearby.types';
import { originOf } from '@/platform/address';
import type { Place } from '@/platform/position.types';
import { useNearbyMap } from './useNearbyMap';

const station = {
  gas_station_id: 7,
  name: '역삼주유소',
  distance: 0.35,
  latitude: 37.5,
  longitude: 127.03,
} as GasStation;
const stationWithoutPosition = { ...station, gas_station_id: 8, latitude: null as never };
const screenState = {
  selectedService: '주유소' as const,
  serviceList: [station, stationWithoutPosition],
  selectedPlace: undefined as GasStation | undefined,
  favoritesList: [],
  isFavorites: false,
  location: { latitude: 37.5, longitude: 127 },
  hasMovedInBackground: false,
  isSearchElsewhere: false,
};

const unlistedStation = { ...station, gas_station_id: 9 };
const START = { type: 'MAP_LOAD_SUCCESS', data: { isMapLoaded: false } };

/** `sentMessages`: what the app sends to the map page; `receive`: a message from the page. */
function openMap() {
  const sentMessages: { type: string; data: object }[] = [];
  const onMarkerPress = jest.fn();
  const { result, rerender } = renderHook(
    (changes: Partial<typeof screenState>) =>
      useNearbyMap({ ...screenState, ...changes }, { onMarkerPress, onReady() {} }),
    { initialProps: {} },
  );
  const { page } = result.current;
  page.ref.current = { post: (text: string) => sentMessages.push(JSON.parse(text)) } as never;
  const receive = (message: unknown, origin = originOf(page.source.uri)) =>
    act(() => result.current.page.onMessage(typeof message === 'string' ? message : JSON.stringify(message), origin));
  return { map: result, rerender, receive, sentMessages, onMarkerPress };
}

test('the map page gets no message before it has started; then it gets the places that have a position', () => {
  const { rerender, receive, sentMessages } = openMap();
  rerender({ serviceList: [] });
  rerender({});
  expect(sentMessages).toEqual([]);
  // The page can take messages, although its map is not drawn yet.
  receive(START);
  expect(sentMessages.map(({ type }) => type)).toEqual(['INIT', 'OPEN_SERVICE_DETAIL', 'FAVORITES_LIST']);
  expect(sentMessages[0]?.data).toEqual({
    ...screenState.location,
    serviceList: [station],
    orderBy: 'distance',
    selectedService: '주유소',
  });
  // The page looks up a selected place in the list, so a place from elsewhere joins it.
  rerender({ selectedPlace: unlistedStation });
  expect(sentMessages.slice(3)).toMatchObject([
    { type: 'CHANGE_SERVICE', data: { serviceList: [station, unlistedStation] } },
    { type: 'OPEN_SERVICE_DETAIL', data: { selectedServiceId: 9 } },
    { type: 'FAVORITES_LIST' },
  ]);
});

test('the map follows the phone, but not while a place is open or after the user has dragged the map', () => {
  const { map, rerender, receive, sentMessages } = openMap();
  /** The latitudes to which the map has moved. */
  const moves = () =>
    sentMessages.flatMap(({ type, data }) => (type === 'MY_CURRENT_LOCATION' ? (data as Place).latitude : []));
  receive(START);
  const location = { latitude: 37.6, longitude: 127 };
  rerender({ selectedPlace: unlistedStation, location });
  expect(moves()).toEqual([]);
  const position = { latitude: 37.4, longitude: 127.1 };
  // The map has moved by itself.
  receive({ type: 'DRAG_MAP', data: { isDrag: false, address: '', position } });
  rerender({ location });
  expect(moves()).toEqual([37.6]);

  receive({ type: 'DRAG_MAP', data: { isDrag: true, address: '정자동', position } });
  expect(map.current.reSearchAddress).toBe('정자동');
  rerender({ location: { latitude: 37.7, longitude: 127 } });
  expect(moves()).toEqual([37.6]);
  // A user who comes back to the app from elsewhere sees the map around the new position: the drag is forgotten.
  rerender({ location: { latitude: 37.8, longitude: 127 }, hasMovedInBackground: true });
  expect(moves()).toEqual([37.6, 37.8]);
  expect(map.current.reSearchAddress).toBe('');
});

test('the map stays where the user has dragged it when a place there is closed, until the page starts again', () => {
  const { map, rerender, receive, sentMessages } = openMap();
  const dragMap = () =>
    receive({
      type: 'DRAG_MAP',
      data: { isDrag: true, address: '정자동', position: { latitude: 37.4, longitude: 127.1 } },
    });
  receive(START);
  dragMap();
  receive({ type: 'MARKER_CLICK', data: { item: station } });
  // The phone finds its exact position while the place is open.
  const location = { latitude: 37.5001, longitude: 127 };
  rerender({ selectedPlace: station, location });
  rerender({ location });
  expect(sentMessages.filter(({ type }) => type === 'MY_CURRENT_LOCATION')).toEqual([]);
  dragMap();
  receive(START);
  expect(map.current.reSearchAddress).toBe('');
});

test('a tap on a marker opens its place; messages with invalid data or from another page do nothing', () => {
  const { map, receive, onMarkerPress } = openMap();
  const markerClick = { type: 'MARKER_CLICK', data: { id: 7, item: station, isPartner: true, isLocation: true } };
  const position = { latitude: 36.5, longitude: 127.3 };
  for (const invalidMessage of [
    '{broken',
    'null',
    '7',
    { type: 'toString' },
    { type: 'MARKER_CLICK', data: { item: { name: '이름' } } },
    { type: 'DRAG_MAP' },
    { type: 'DRAG_MAP', data: { isDrag: true, address: { city: '세종' }, position } },
    { type: 'DRAG_MAP', data: { isDrag: true, address: '어진동' } },
  ])
    receive(invalidMessage);
  receive(markerClick, 'https://elsewhere.example');
  expect(onMarkerPress).not.toHaveBeenCalled();
  expect(map.current.reSearchAddress).toBe('');
  receive(markerClick);
  expect(onMarkerPress).toHaveBeenCalledWith({ place: station, distance: '350m', isPartner: true, isLocation: true });
});
