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
const nowhere = { ...station, gas_station_id: 8, latitude: null as never };
const shown = {
  selectedService: '주유소' as const,
  serviceList: [station, nowhere],
  selected: undefined as GasStation | undefined,
  favoritesList: [],
  isFavorites: false,
  location: { latitude: 37.5, longitude: 127 },
  hasTravelled: false,
  isElsewhere: false,
};

test('the map page gets no message before it has started, then all; invalid messages from it are ignored', () => {
  const sent: { type: string; data: object }[] = [];
  const onPick = jest.fn();
  const map = renderHook(
    (more: Partial<typeof shown>) => useNearbyMap({ ...shown, ...more }, { onPick, onReady() {} }),
    {
      initialProps: {},
    },
  );
  const { page } = map.result.current;
  page.ref.current = { post: (text: string) => sent.push(JSON.parse(text)) } as never;
  const receive = (text: unknown, origin = originOf(page.source.uri)) =>
    act(() => map.result.current.page.onMessage(typeof text === 'string' ? text : JSON.stringify(text), origin));
  map.rerender({ serviceList: [] });
  map.rerender({});
  expect(sent).toEqual([]);

  // The page has started: it can take messages, although its map is not drawn yet.
  receive({ type: 'MAP_LOAD_SUCCESS', data: { isMapLoaded: false } });
  expect(sent.map(({ type }) => type)).toEqual(['INIT', 'OPEN_SERVICE_DETAIL', 'FAVORITES_LIST']);
  expect(sent[0]?.data).toEqual({
    ...shown.location,
    serviceList: [station],
    orderBy: 'distance',
    selectedService: '주유소',
  });
  // A position that comes after INIT is sent by itself, but does not move the map away from the chosen place.
  const location = { latitude: 37.6, longitude: 127 };
  const farAway = { ...station, gas_station_id: 9 };
  map.rerender({ selected: farAway });
  map.rerender({ selected: farAway, location });
  expect(sent.splice(3)).toMatchObject([
    { type: 'CHANGE_SERVICE', data: { serviceList: [station, farAway] } },
    { type: 'OPEN_SERVICE_DETAIL', data: { selectedServiceId: 9 } },
    { type: 'FAVORITES_LIST' },
  ]);
  map.rerender({ location });
  expect(sent.at(-1)).toMatchObject({ type: 'MY_CURRENT_LOCATION', data: { latitude: 37.6 } });

  const click = { type: 'MARKER_CLICK', data: { id: 7, item: station, isPartner: true, isLocation: true } };
  for (const wrong of [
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
    receive(wrong);
  receive(click, 'https://elsewhere.example');
  expect(onPick).not.toHaveBeenCalled();
  expect(map.result.current.reSearchAddress).toBe('');
  receive(click);
  expect(onPick).toHaveBeenCalledWith({ place: station, distance: '350m', isPartner: true, isLocation: true });

  const position = { latitude: 37.4, longitude: 127.1 };
  receive({ type: 'DRAG_MAP', data: { isDrag: true, address: '정자동', position } });
  map.rerender({ location: { latitude: 37.7, longitude: 127 } });
  expect(sent.filter(({ type }) => type === 'MY_CURRENT_LOCATION')).toHaveLength(1);
  // A user who comes back to the app from elsewhere sees the map around the new position.
  map.rerender({ location: { latitude: 37.8, longitude: 127 }, hasTravelled: true });
  expect(sent.at(-1)).toMatchObject({ type: 'MY_CURRENT_LOCATION', data: { latitude: 37.8 } });
  expect(map.result.current.reSearchAddress).toBe('');
});
