import { act, renderHook } from '@testing-library/react-native';
import type { GasStation } from '@/api/rest/nearby.types';
import { originOf } from '@/platform/address';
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

test('the map page gets its messages only after it has started, and invalid messages from the page are ignored', () => {
  const sentMessages: { type: string; data: object }[] = [];
  const onMarkerPress = jest.fn();
  const map = renderHook(
    (changes: Partial<typeof screenState>) =>
      useNearbyMap({ ...screenState, ...changes }, { onMarkerPress, onReady() {} }),
    {
      initialProps: {},
    },
  );
  const { page } = map.result.current;
  page.ref.current = { post: (text: string) => sentMessages.push(JSON.parse(text)) } as never;
  const receive = (text: unknown, origin = originOf(page.source.uri)) =>
    act(() => map.result.current.page.onMessage(typeof text === 'string' ? text : JSON.stringify(text), origin));
  map.rerender({ serviceList: [] });
  map.rerender({});
  expect(sentMessages).toEqual([]);

  // The page has started: it can take messages, although its map is not drawn yet.
  receive({ type: 'MAP_LOAD_SUCCESS', data: { isMapLoaded: false } });
  expect(sentMessages.map(({ type }) => type)).toEqual(['INIT', 'OPEN_SERVICE_DETAIL', 'FAVORITES_LIST']);
  expect(sentMessages[0]?.data).toEqual({
    ...screenState.location,
    serviceList: [station],
    orderBy: 'distance',
    selectedService: '주유소',
  });
  // A position found after INIT gets a message of its own, unless it would move the map away from the selected place.
  const location = { latitude: 37.6, longitude: 127 };
  const farAway = { ...station, gas_station_id: 9 };
  map.rerender({ selectedPlace: farAway });
  map.rerender({ selectedPlace: farAway, location });
  expect(sentMessages.splice(3)).toMatchObject([
    { type: 'CHANGE_SERVICE', data: { serviceList: [station, farAway] } },
    { type: 'OPEN_SERVICE_DETAIL', data: { selectedServiceId: 9 } },
    { type: 'FAVORITES_LIST' },
  ]);
  map.rerender({ location });
  expect(sentMessages.at(-1)).toMatchObject({ type: 'MY_CURRENT_LOCATION', data: { latitude: 37.6 } });

  const markerClick = { type: 'MARKER_CLICK', data: { id: 7, item: station, isPartner: true, isLocation: true } };
  for (const invalidMessage of [
    '{broken',
    'null',
    '7',
    { type: 'toString' },
    { type: 'MARKER_CLICK', data: { item: { name: '이름' } } },
    { type: 'DRAG_MAP' },
    {
      type: 'DRAG_MAP',
      data: { isDrag: true, address: { city: '세종' }, position: { latitude: 36.5, longitude: 127.3 } },
    },
    { type: 'DRAG_MAP', data: { isDrag: true, address: '어진동' } },
  ])
    receive(invalidMessage);
  receive(markerClick, 'https://elsewhere.example');
  expect(onMarkerPress).not.toHaveBeenCalled();
  expect(map.result.current.reSearchAddress).toBe('');
  receive(markerClick);
  expect(onMarkerPress).toHaveBeenCalledWith({ place: station, distance: '350m', isPartner: true, isLocation: true });

  const position = { latitude: 37.4, longitude: 127.1 };
  receive({ type: 'DRAG_MAP', data: { isDrag: true, address: '정자동', position } });
  map.rerender({ location: { latitude: 37.7, longitude: 127 } });
  expect(sentMessages.filter(({ type }) => type === 'MY_CURRENT_LOCATION')).toHaveLength(1);
  // A user who comes back to the app from elsewhere sees the map around the new position.
  map.rerender({ location: { latitude: 37.8, longitude: 127 }, hasMovedInBackground: true });
  expect(sentMessages.at(-1)).toMatchObject({ type: 'MY_CURRENT_LOCATION', data: { latitude: 37.8 } });
  expect(map.result.current.reSearchAddress).toBe('');
});
