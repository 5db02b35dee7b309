import { handleRequest } from '../handleRequest';
import { addressInfo } from './addressInfo';
import { placeOf } from './ground';
import { places } from './places';
import { drive } from './route';

const tmap = async (path: string, query: object, appKey = 'local-tmap') => {
  const address = `http://localhost/api/tmap/${path}?${new URLSearchParams({ ...query })}`;
  const reply = await handleRequest(new Request(address, { headers: { 'x-world': 'map', appKey } }));
  return [reply.status, await reply.json()];
};
const positionOf = (name: string) => {
  const place = places.find((candidate) => candidate.name === name);
  if (!place) throw new Error(`No place ${name}`);
  return placeOf(place.point);
};

test('a place is found by its name, and its position leads back to it', async () => {
  const [, { searchPoiInfo }] = await tmap('pois', { searchKeyword: '가온 테헤란로', page: 1 });
  const [firstResult] = searchPoiInfo.pois.poi;
  const [address] = firstResult.newAddressList.newAddress;
  expect([firstResult.name, address.fullAddressRoad]).toEqual(['가온타워', '서울 강남구 테헤란로 152']);
  const [, { addressInfo: addressAtPosition }] = await tmap('geo/reversegeocoding', {
    lat: address.centerLat,
    lon: address.centerLon,
  });
  expect(addressAtPosition).toMatchObject({ city_do: '서울특별시', gu_gun: '강남구', buildingName: '가온타워' });
  expect(addressAtPosition.fullAddress).toBe('서울 강남구 테헤란로 152');

  const misplaced = places.filter((place) => addressInfo(placeOf(place.point)).buildingName !== place.name);
  expect(misplaced).toEqual([]);
});

test('each page of a search continues the one before, until a page is empty', async () => {
  const page = async (number: number) => {
    const [, { searchPoiInfo }] = await tmap('pois', { searchKeyword: '주유소 강남구', page: number });
    return searchPoiInfo.pois.poi.map(({ id }: { id: string }) => id);
  };
  const [firstPage, secondPage] = [await page(1), await page(2)];
  expect(firstPage).toHaveLength(20);
  expect(secondPage.length).toBeGreaterThan(0);
  expect(new Set([...firstPage, ...secondPage]).size).toBe(firstPage.length + secondPage.length);
  expect(await page(99)).toEqual([]);
});

test.each([
  ['강남역', '잠실역', 6, 9, 10, 30],
  ['강남역', '판교역', 12, 20, 15, 40],
  ['잠실역', '판교역', 12, 22, 15, 40],
  ['강남역', '성수역', 5, 11, 8, 30],
  ['강남역', '대전광역시청', 120, 180, 90, 200],
  ['강남역', '목포시민문화센터', 300, 420, 240, 480],
])('the drive from %s to %s takes %i to %i km and %i to %i minutes', async (from, to, ...limits) => {
  const [start, destination] = [positionOf(from), positionOf(to)];
  const [, { features }] = await tmap('routes', {
    startX: start.longitude,
    startY: start.latitude,
    endX: destination.longitude,
    endY: destination.latitude,
  });
  const { totalDistance, totalTime } = features[0].properties;
  const [km, minutes] = [totalDistance / 1000, totalTime / 60];
  expect([km > limits[0], km < limits[1], minutes > limits[2], minutes < limits[3]]).toEqual([true, true, true, true]);
});

test('a drive to the same house takes no time', () => {
  const tower = positionOf('가온타워');
  expect(drive(tower, tower)).toMatchObject({ metres: 0, seconds: 0 });
});

test.each([
  ['the middle of the river', { latitude: 37.527, longitude: 127.013 }],
  ['a lane that meets no street', { latitude: 37.49, longitude: 127.084 }],
])('a drive from %s reaches its destination', (_, start) => {
  const tower = positionOf('가온타워');
  const { path, metres } = drive(start, tower);
  // Drives begin and end on the street next to a house.
  const [streetAtTower] = drive(tower, tower).path;
  expect(path.at(-1)).toEqual(streetAtTower);
  // Both places are more than two kilometres from the tower.
  expect(metres).toBeGreaterThan(2000);
});

test('the map service refuses a wrong key and a drive without a destination', async () => {
  expect((await tmap('pois', { searchKeyword: '강남역' }, 'wrong'))[0]).toBe(403);
  expect((await tmap('routes', { startX: 127, startY: 37.5 }))[0]).toBe(400);
});
