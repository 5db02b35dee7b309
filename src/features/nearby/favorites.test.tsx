import AsyncStorage from '@react-native-async-storage/async-storage';
import { act, renderHook } from '@testing-library/react-native';
import { queryClient } from '@/api/queryClient';
import type { CarServiceShop, GasStation } from '@/api/rest/nearby.types';
import { runWrite } from '@/api/write';
import { state, USER_ACCESS_TOKEN } from '@/core/atoms';
import { waitForQueries } from '../../../test/waitForQueries';
import { withQueryClient } from '../../../test/withQueryClient';
import { world } from '../../../test/world';
import { useFavorite } from './detail/useFavorite';
import { favorites, forgetSearches, rememberSearch } from './history/storedLists';
import { likesQuery, updateLike, useAddLikesToFavorites } from './likes';
import { usePresentFavorites } from './map/usePresentFavorites';
import { nearbyServiceApi } from './nearbyServiceApi';
import type { NearbyPlace } from './places';

const readStoredList = async (key: string) => JSON.parse((await AsyncStorage.getItem(key)) ?? 'null');
const favoriteNames = async () =>
  (await readStoredList('favoritesGasStationList'))?.map(({ name }: GasStation) => name);

test('places liked in the account are added to the favourites on the phone, but not a place that was just removed', async () => {
  await world.signIn('minjun');
  const places = await nearbyServiceApi.getGasStationList({ searchMode: 'location' });
  const [first, second] = places as [GasStation, GasStation];
  for (const { gas_station_id: gasStationId } of [first, second])
    await nearbyServiceApi.postGasStationLike({ gasStationId });
  const likes = await queryClient.fetchQuery(likesQuery('주유소'));
  const mergeLikes = () => renderHook(() => useAddLikesToFavorites('주유소', likes, places), withQueryClient);
  mergeLikes();
  await waitForQueries();
  expect(await favoriteNames()).toEqual([first.name, second.name]);

  await runWrite(updateLike, { category: '주유소', place: first, isLike: false });
  // This screen still has the old likes.
  mergeLikes();
  await waitForQueries();
  expect(await favoriteNames()).toEqual([second.name]);
  await runWrite(updateLike, { category: '주유소', place: first, isLike: true });
  expect(await readStoredList('favoritesGasStationList')).toMatchObject([
    { name: second.name },
    { name: first.name, is_my_like: 1 },
  ]);
});

test('a liked charging station far away is loaded by its id; a liked hydrogen station is no favourite among them', async () => {
  await world.signIn('minjun');
  const find = (fuelType: 'elc' | 'hc') =>
    nearbyServiceApi.getCarServiceShopList({ searchMode: 'name', name: '', carServiceShopCategoryId: 8, fuelType });
  const [[charger], [hydrogen]] = (await Promise.all([find('elc'), find('hc')])) as [
    [CarServiceShop],
    [CarServiceShop],
  ];
  for (const { car_service_shop_id: carServiceShopId } of [charger, hydrogen])
    await nearbyServiceApi.postCarServiceShopLike({ carServiceShopId });
  const likes = await queryClient.fetchQuery(likesQuery('전기차'));
  expect(likes).toHaveLength(2);
  const noPlaces: NearbyPlace[] = [];
  renderHook(() => useAddLikesToFavorites('전기차', likes, noPlaces), withQueryClient);
  await waitForQueries();
  expect(await readStoredList('favoritesChargeStationList')).toMatchObject([{ name: charger.name }]);
});

test('a liked shop that no longer exists is no like', async () => {
  await world.signIn('minjun');
  expect(await queryClient.fetchQuery(likesQuery('타이어샵'))).toEqual([]);
});

test('the star keeps the user’s choice when an older list of likes arrives after it', async () => {
  await world.signIn('minjun');
  const [place] = (await nearbyServiceApi.getGasStationList({ searchMode: 'location' })) as [GasStation];
  await world.next({ path: '/api/driver/gas-station-likes', method: 'GET', acts: true, hang: true });
  const { result } = renderHook(() => useFavorite('주유소', place), withQueryClient);
  await act(async () => result.current.toggle());
  await waitForQueries();
  expect(result.current.isLike).toBe(true);
  await world.release();
  await waitForQueries();
  expect(result.current.isLike).toBe(true);

  // The last one of several taps counts.
  await world.next({ path: '/api/driver/gas-station-likes/**', method: 'DELETE', hang: true });
  await act(async () => result.current.toggle());
  await act(async () => result.current.toggle());
  await act(() => world.release());
  await waitForQueries();
  expect(result.current.isLike).toBe(true);
});

test('the map shows today’s price of a favourite in the list, and none of one elsewhere', async () => {
  const stored = (gas_station_id: number) =>
    ({ gas_station_id, latitude: 37.5, longitude: 127, priceList: [{ oilType: 'B027', price: 1500 }] }) as GasStation;
  await favorites.update('주유소', () => [stored(1), stored(2)]);
  const places = [{ ...stored(1), priceList: [{ oilType: 'B027', price: 1700 }] }];
  const { result } = renderHook(() => usePresentFavorites('주유소', { places, isShown: true }), withQueryClient);
  await waitForQueries();
  expect(result.current).toMatchObject([
    { gas_station_id: 1, priceList: [{ oilType: 'B027', price: 1700 }] },
    { gas_station_id: 2, priceList: [{ oilType: 'B027', price: null }] },
  ]);
});

test('a list that the server sends as null is empty', async () => {
  await world.signIn('minjun');
  await world.next({ path: '/api/driver/gas-stations/filter2', body: { data: null } });
  expect(await nearbyServiceApi.getGasStationList({ searchMode: 'location' })).toEqual([]);
});

describe('recent searches', () => {
  const [first, second] = [1, 2].map((gas_station_id) => ({ gas_station_id }) as GasStation) as [
    GasStation,
    GasStation,
  ];
  const readSearches = () => readStoredList('recentSearchGasStationList');
  const entry = (item: GasStation) => ({ item, date: '3. 05' });
  beforeEach(() => world.clock({ now: '2027-03-05T09:00:00+09:00' }));

  test('that are stored at the same time are all kept, once each, the last one first', async () => {
    await Promise.all([first, second, first].map((place) => rememberSearch('주유소', place)));
    expect(await readSearches()).toEqual([entry(first), entry(second)]);
  });

  test('can be deleted after one could not be stored', async () => {
    await rememberSearch('주유소', second);
    await rememberSearch('주유소', first);
    jest.mocked(AsyncStorage.setItem).mockRejectedValueOnce(new Error('full'));
    await rememberSearch('주유소', second);
    await forgetSearches('주유소', [first.gas_station_id]);
    expect(await readSearches()).toEqual([entry(second)]);
  });

  test('are not stored for the next user', async () => {
    const lateWrite = rememberSearch('주유소', first);
    state.set(USER_ACCESS_TOKEN, 'token of the next user');
    await lateWrite;
    expect(await readSearches()).toBeNull();
  });
});
