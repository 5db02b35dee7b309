import type { CarServiceShop, GasStation } from '@/api/rest/nearby.types';
import { runControl } from '../controls';
import { handleRequest } from '../handleRequest';
import { worldOf } from '../runningWorlds';

const call = async (path: string, { token = 'token-1001', ...init }: RequestInit & { token?: string } = {}) => {
  const headers = { 'x-world': 'nearby', authorization: `Bearer ${token}`, 'content-type': 'application/json' };
  const reply = await handleRequest(new Request(`http://localhost/api/driver/${path}`, { ...init, headers }));
  return reply.status === 204 ? undefined : reply.json();
};
const fetchList = async <Row>(path: string, query: object): Promise<Row[]> =>
  (
    await call(
      `${path}?${new URLSearchParams({ page: '1', perPage: '9999', distance: '5', searchMode: 'location', ...query })}`,
    )
  ).data;
const stations = (query = {}) => fetchList<GasStation>('gas-stations/filter2', query);
const shops = (query: object) => fetchList<CarServiceShop>('car-service-shops/filter', query);

beforeEach(() => runControl('start', worldOf('nearby'), { name: 'owner', now: '2026-12-24T14:00:00+09:00' }));

test('each category has places around the position in the request, the nearest first', async () => {
  const position = { latitude: '37.51', longitude: '127.05' };
  // The ids: 8 for charging stations of both fuels, 3 car washes, 1 service centres, 4 garages, 5 tyre shops.
  const lists = await Promise.all([
    stations(position),
    ...[{ fuelType: 'elc', id: 8 }, { fuelType: 'hc', id: 8 }, { id: 3 }, { id: 1 }, { id: 4 }, { id: 5 }].map(
      ({ id, ...fuel }) => shops({ ...position, ...fuel, carServiceShopCategoryId: id }),
    ),
  ]);
  for (const list of lists) {
    const distances = list.map(({ distance }) => Number(distance));
    expect(distances.length).toBeGreaterThan(20);
    expect(distances).toEqual([...distances].sort((a, b) => a - b));
    expect(distances.at(-1)).toBeLessThanOrEqual(5);
  }
  // The second list, that of electric charging stations, is by far the longest: the app's long lists are tried with it.
  expect(lists[1]?.length).toBeGreaterThan(150);
});

const codes = (text?: string | null) => text?.split(/, ?/) ?? [];
const isOpen = ({ operating_time, start_time, end_time }: CarServiceShop) =>
  operating_time === '24' || ((start_time ?? '') <= '14:00:00' && '14:00:00' < (end_time ?? ''));
const isFree = ({ curChargerInfo }: CarServiceShop) => !!curChargerInfo?.some(({ stat }) => stat === '충전가능');

// `opTimeType: '2'` asks for the places that can be used now: a charger is free, or the shop is open.
test.each<[category: object, filter: object, isMatch: (shop: CarServiceShop) => boolean]>([
  [{ carServiceShopCategoryId: 8, fuelType: 'elc' }, { facility: 'rapid' }, ({ rapid_cnt }) => Number(rapid_cnt) > 0],
  [
    { carServiceShopCategoryId: 8, fuelType: 'elc' },
    { chargeType: 'AC3상,DC차데모' },
    ({ chargeType }) => codes(chargeType).some((type) => ['AC3상', 'DC차데모'].includes(type)),
  ],
  [{ carServiceShopCategoryId: 8, fuelType: 'elc' }, { opTimeType: '2' }, isFree],
  [{ carServiceShopCategoryId: 3 }, { facility: 'hw' }, ({ facilities }) => codes(facilities).includes('hw')],
  [
    { carServiceShopCategoryId: 4 },
    { facility: '1,4' },
    ({ inspection_type }) => [1, 4].includes(inspection_type ?? 0),
  ],
  // The brand with the id 5 is 현대.
  [{ carServiceShopCategoryId: 1 }, { brand: '5' }, ({ name }) => name.startsWith('현대')],
  [{ carServiceShopCategoryId: 5 }, { opTimeType: '2' }, isOpen],
])('in the category %j the filter %j leaves exactly the matching shops', async (category, filter, isMatch) => {
  const filteredShops = await shops({ ...category, ...filter });
  const expectedShops = (await shops(category)).filter(isMatch);
  expect(filteredShops.map(({ name }) => name)).toEqual(expectedShops.map(({ name }) => name));
  expect(filteredShops.length).toBeGreaterThan(0);
});

test('fuel stations are filtered by brand, opening hours and facilities', async () => {
  const brands = async (query: object) => new Set((await stations(query)).map(({ brand }) => brand));
  expect(await brands({ brand: 'GSC,RTO' })).toEqual(new Set(['GSC', 'RTO']));
  const allDay = await stations({ opTimeType: '24', facility: 'cw,se' });
  expect(allDay.every(({ facilities }) => /24/.test(facilities ?? '') && /cw|se/.test(facilities ?? ''))).toBe(true);
});

test('fuel stations are found by name at any distance', async () => {
  const inPangyo = await stations({ searchMode: 'name', name: '판교' });
  expect(inPangyo.length).toBeGreaterThan(0);
  expect(inPangyo.every(({ name, address }) => `${name}${address}`.includes('판교'))).toBe(true);
});

test('a fuel station that is liked twice is once in the likes of that account, until the like is removed', async () => {
  const [station] = await stations();
  const gasStationId = station?.gas_station_id;
  const likes = async (token?: string) => (await call('gas-station-likes?latitude=0&longitude=0', { token })).data;
  const like = { method: 'POST', body: JSON.stringify({ gasStationId }) };
  await call('gas-station-likes', like);
  await call('gas-station-likes', like);
  expect([await likes(), await likes('token-1002')]).toEqual([[{ gasStation: { gasStationId } }], []]);
  expect((await stations())[0]?.is_my_like).toBe(1);
  await call(`gas-station-likes/gas-station/${gasStationId}`, { method: 'DELETE' });
  expect([await likes(), (await stations())[0]?.is_my_like]).toEqual([[], 0]);
});

test('a liked shop is only in the likes of its category', async () => {
  const [shop] = await shops({ carServiceShopCategoryId: 3 });
  const carServiceShopId = shop?.car_service_shop_id;
  await call('car-service-shop-likes', { method: 'POST', body: JSON.stringify({ carServiceShopId }) });
  const likedShops = async (category: number) =>
    (await call(`car-service-shop-likes?carServiceShopCategoryId=${category}`)).data;
  expect([await likedShops(3), await likedShops(4)]).toEqual([[{ carServiceShop: { carServiceShopId } }], []]);
  expect((await shops({ carServiceShopCategoryId: 3 }))[0]?.isMyLike).toBe('1');
});

test('a request for one charging station returns only that station; from the second on, each changes one charger', async () => {
  const [station] = await shops({ carServiceShopCategoryId: 8, fuelType: 'elc' });
  const readChargers = async () => {
    const result = await shops({ latitude: '0', longitude: '0', carServiceShopId: station?.car_service_shop_id });
    expect(result).toHaveLength(1);
    return result[0]?.curChargerInfo ?? [];
  };
  const [firstRead, secondRead] = [await readChargers(), await readChargers()];
  // The first request returns the chargers as the list has them.
  expect(firstRead.map(({ stat }) => stat)).toEqual(station?.curChargerInfo?.map(({ stat }) => stat));
  const changedChargers = secondRead.filter((charger, index) => charger.stat !== firstRead[index]?.stat);
  expect(changedChargers).toHaveLength(1);
  // A car has just left (`lastTedt`) or begun to charge (`nowTsdt`). The world's clock runs on from 14:00.
  expect([changedChargers[0]?.lastTedt, changedChargers[0]?.nowTsdt]).toContainEqual(
    expect.stringMatching(/^20261224140\d{3}$/),
  );
});
