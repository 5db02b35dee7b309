import type { CarServiceShop, GasStation } from '@/api/rest/nearby.types';
import { runControl } from '../controls';
import { handleRequest } from '../handleRequest';
import { worldOf } from '../runningWorlds';

const call = async (path: string, { token = 'token-1001', ...init }: RequestInit & { token?: string } = {}) => {
  const headers = { 'x-world': 'nearby', authorization: `Bearer ${token}`, 'content-type': 'application/json' };
  const reply = await handleRequest(new Request(`http://localhost/api/driver/${path}`, { ...init, headers }));
  return reply.status === 204 ? undefined : reply.json();
};
const listed = async <Row>(path: string, query: object): Promise<Row[]> =>
  (
    await call(
      `${path}?${new URLSearchParams({ page: '1', perPage: '9999', distance: '5', searchMode: 'location', ...query })}`,
    )
  ).data;
const stations = (query = {}) => listed<GasStation>('gas-stations/filter2', query);
const shops = (query: object) => listed<CarServiceShop>('car-service-shops/filter', query);

beforeEach(() => runControl('start', worldOf('nearby'), { name: 'owner', now: '2026-12-24T14:00:00+09:00' }));

test('each category has places around the position that was asked for, the nearest first', async () => {
  const at = { latitude: '37.51', longitude: '127.05' };
  // The categories: 8 charging stations by fuel, 3 car washes, 1 service centres, 4 garages, 5 tyre shops.
  const lists = await Promise.all([
    stations(at),
    ...[{ fuelType: 'elc', id: 8 }, { fuelType: 'hc', id: 8 }, { id: 3 }, { id: 1 }, { id: 4 }, { id: 5 }].map(
      ({ id, ...fuel }) => shops({ ...at, ...fuel, carServiceShopCategoryId: id }),
    ),
  ]);
  for (const list of lists) {
    const far = list.map(({ distance }) => distance);
    expect(far.length).toBeGreaterThan(20);
    expect(far).toEqual([...far].sort((one, other) => one - other));
    expect(far.at(-1)).toBeLessThanOrEqual(5);
  }
  expect(lists[1]?.length).toBeGreaterThan(150);
});

const codes = (text?: string | null) => text?.split(',') ?? [];
const isOpen = ({ operating_time, start_time = '', end_time = '' }: CarServiceShop) =>
  operating_time === '24' || (start_time <= '14:00:00' && '14:00:00' < end_time);
const isFree = ({ curChargerInfo = [] }: CarServiceShop) => curChargerInfo.some(({ stat }) => stat === '충전가능');

test.each<[category: object, filter: object, fits: (shop: CarServiceShop) => boolean]>([
  [{ carServiceShopCategoryId: 8, fuelType: 'elc' }, { facility: 'rapid' }, ({ rapid_cnt }) => Number(rapid_cnt) > 0],
  [
    { carServiceShopCategoryId: 8, fuelType: 'elc' },
    { chargeType: 'AC3상,DC차데모' },
    ({ chargeType }) => codes(chargeType).some((type) => ['AC3상', 'DC차데모'].includes(type)),
  ],
  [{ carServiceShopCategoryId: 8, fuelType: 'elc' }, { opTimeType: '2' }, isFree],
  [{ carServiceShopCategoryId: 3 }, { facility: 'hw' }, ({ facilities }) => codes(facilities).includes('hw')],
  [{ carServiceShopCategoryId: 4 }, { facility: '1,4' }, ({ inspection_type = 0 }) => [1, 4].includes(inspection_type)],
  [{ carServiceShopCategoryId: 1 }, { brand: '5' }, ({ name }) => name.startsWith('현대')],
  [{ carServiceShopCategoryId: 5 }, { opTimeType: '2' }, isOpen],
])('in the category %j the filter %j leaves exactly the shops that fit', async (category, filter, fits) => {
  const left = await shops({ ...category, ...filter });
  const fitting = (await shops(category)).filter(fits);
  expect(left.map(({ name }) => name)).toEqual(fitting.map(({ name }) => name));
  expect(left.length).toBeGreaterThan(0);
});

test('fuel stations are filtered by brand and facilities, and found by name at any distance', async () => {
  const brands = async (query: object) => new Set((await stations(query)).map(({ brand }) => brand));
  expect(await brands({ brand: 'GSC,RTO' })).toEqual(new Set(['GSC', 'RTO']));
  const allDay = await stations({ opTimeType: '24', facility: 'cw,se' });
  expect(allDay.every(({ facilities }) => /24/.test(facilities ?? '') && /cw|se/.test(facilities ?? ''))).toBe(true);
  const inPangyo = await stations({ searchMode: 'name', name: '판교' });
  expect(inPangyo.length).toBeGreaterThan(0);
  expect(inPangyo.every(({ name, address }) => `${name}${address}`.includes('판교'))).toBe(true);
});

test('a like belongs to one account, counts once and can be taken back', async () => {
  const [first] = await stations();
  const gasStationId = first?.gas_station_id;
  const likes = async (token?: string) => (await call('gas-station-likes?latitude=0&longitude=0', { token })).data;
  const like = { method: 'POST', body: JSON.stringify({ gasStationId }) };
  await call('gas-station-likes', like);
  await call('gas-station-likes', like);
  expect([await likes(), await likes('token-1002')]).toEqual([[{ gasStation: { gasStationId } }], []]);
  expect((await stations())[0]?.is_my_like).toBe(1);
  await call(`gas-station-likes/gas-station/${gasStationId}`, { method: 'DELETE' });
  expect([await likes(), (await stations())[0]?.is_my_like]).toEqual([[], 0]);

  const [shop] = await shops({ carServiceShopCategoryId: 3 });
  const carServiceShopId = shop?.car_service_shop_id;
  await call('car-service-shop-likes', { method: 'POST', body: JSON.stringify({ carServiceShopId }) });
  const liked = async (category: number) =>
    (await call(`car-service-shop-likes?carServiceShopCategoryId=${category}`)).data;
  expect([await liked(3), await liked(4)]).toEqual([[{ carServiceShop: { carServiceShopId } }], []]);
  expect((await shops({ carServiceShopCategoryId: 3 }))[0]?.isMyLike).toBe('1');
});

test('a charging station asked for by its id comes alone, and one of its chargers changes with each look', async () => {
  const [station] = await shops({ carServiceShopCategoryId: 8, fuelType: 'elc' });
  const look = async () => {
    const found = await shops({ latitude: '0', longitude: '0', carServiceShopId: station?.car_service_shop_id });
    expect(found).toHaveLength(1);
    return found[0]?.curChargerInfo ?? [];
  };
  const [before, after] = [await look(), await look()];
  // Only the second look finds a change.
  expect(before.map(({ stat }) => stat)).toEqual(station?.curChargerInfo?.map(({ stat }) => stat));
  const changed = after.filter((charger, index) => charger.stat !== before[index]?.stat);
  expect(changed).toHaveLength(1);
  expect([changed[0]?.lastTedt, changed[0]?.nowTsdt]).toContainEqual(expect.stringMatching(/^20261224140\d{3}$/));
});
