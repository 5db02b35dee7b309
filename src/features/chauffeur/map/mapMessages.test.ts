import { drivingAgentWebviewBridgeHandler as bridge, draggedPlace, readMapMessage } from './mapMessages';
import { regionNotice } from './regions';

const place = { latitude: 37.5, longitude: 127 };
const named = { ...place, address: '학동로 70', buildingName: '논현골목 족발' };

test.each([
  [bridge.initializeMap(named), { type: 'INIT', data: place }],
  [bridge.setCenterMarkerType(null), { type: 'SET_CENTER_MARKER_TYPE', data: { type: null } }],
  [
    bridge.addMarker({ ...named, markerType: 'ARRIVAL', label: '곧 도착' }),
    { type: 'ADD_MARKER', data: { ...place, type: 'ARRIVAL', label: '곧 도착' } },
  ],
  [bridge.drawRoute({ start: named, end: named }), { type: 'SHOW_ROUTE', data: { start: place, end: place } }],
  [bridge.setMapDisable(false), { type: 'SET_MAP_DISABLE', data: false }],
])('%s', (text, message) => expect(JSON.parse(text)).toEqual(message));

const address = (fullAddress: string) => ({ city_do: '', gu_gun: '', buildingName: '', fullAddress });
test.each([
  ['논현동,논현동 12,학동로 70', '학동로 70'],
  ['논현동,논현동 12', ''],
])('the road address of "%s" is "%s"', (fullAddress, road) =>
  expect(draggedPlace({ address: address(fullAddress), position: place }).address).toBe(road),
);

test('what is no message of the map’s is ignored, and what lacks its parts is a place without them', () => {
  expect(['', 'null', '{"type":"close"}', '{}'].map(readMapMessage)).toEqual([
    undefined,
    undefined,
    undefined,
    undefined,
  ]);
  expect(draggedPlace({})).toEqual({ buildingName: '', address: '', latitude: 0, longitude: 0 });
});

test.each([
  ['전라남도', '목포시', '배차 불가'],
  ['대전광역시', '서구', '배차 지연'],
  ['서울특별시', '강남구', undefined],
])('%s %s: %s', (city_do, gu_gun, title) => expect(regionNotice({ city_do, gu_gun })?.title).toBe(title));
