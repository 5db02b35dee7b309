import { act, fireEvent, screen } from '@testing-library/react-native';
import { invalidateTags } from '@/api/cacheTags';
import { queryClient } from '@/api/queryClient';
import { queryKeyRegistry } from '@/api/queryKeys';
import { runWrite } from '@/api/write';
import { createScreenOpener, screenWith } from '../../../../test/createScreenOpener';
import { waitForQueries } from '../../../../test/waitForQueries';
import { world } from '../../../../test/world';
import { getAuthData } from '../account';
import { drivingAgentApi } from '../drivingAgentApi';
import type { ChauffeurRoutes } from '../routes';
import { chauffeurScreens } from '../screens';
import { toggleFavorite } from './writes';

type Search = { route: { params: ChauffeurRoutes['DrivingAgentSearchLocation'] } };
let confirmPlace: Search['route']['params']['onSelectLocation'];
const open = createScreenOpener(
  {
    DrivingAgentBookmarkLocationList: chauffeurScreens.DrivingAgentBookmarkLocationList,
    DrivingAgentSearchLocation: screenWith(({ route }: Search) => {
      confirmPlace = route.params.onSelectLocation;
      return null;
    }),
  },
  { as: 'areum' },
);
const FAVOURITES = '/api/platform/v2/driving-agent/search-keywords/favorite';
const home = { address: '서울 송파구 올림픽로 140', buildingName: '잠실호수마을', latitude: 37.51, longitude: 127.088 };

/** Opens the search for the place of the home. Returns what happens when the user confirms a place there. */
async function openHomeSearch() {
  await open('DrivingAgentBookmarkLocationList', { onSelectLocation() {} });
  const [homeButton] = await screen.findAllByText('등록');
  await act(async () => fireEvent.press(homeButton as never));
  return (place: typeof home) => act(async () => void (await confirmPlace(place)));
}

test('home is saved once even if the answer is lost', async () => {
  const saveHome = await openHomeSearch();
  await world.next({ path: FAVOURITES, method: 'POST', drop: true, acts: true });
  await saveHome(home);
  // Closes the message about the failure.
  fireEvent.press(await screen.findByRole('button', { name: '확인' }));
  await waitForQueries();
  await saveHome(home);
  const saveRequests = (await world.calls()).filter(({ method, path }) => method === 'POST' && path === FAVOURITES);
  expect(saveRequests).toHaveLength(1);
});

test('a new home replaces the old one, unless the server refuses it', async () => {
  const saveHome = await openHomeSearch();
  await saveHome(home);
  await saveHome({ ...home, buildingName: '반포푸른마을' });
  await world.next({ path: FAVOURITES, method: 'POST', status: 400 });
  await saveHome({ ...home, buildingName: '가온타워' });
  // The old one cannot be deleted.
  await world.next({ path: '/api/platform/v2/driving-agent/search-keywords/:uid', method: 'DELETE', status: 400 });
  await saveHome({ ...home, buildingName: '달빛포차' });
  const { payload } = await drivingAgentApi.getDrivingAgentFavoritePlace(['HOME']);
  expect(payload.map(({ placeName }) => placeName)).toEqual(['반포푸른마을']);
});

test('two taps on "삭제" remove a favourite once, even if the favourites load again slowly', async () => {
  await open('DrivingAgentBookmarkLocationList', { onSelectLocation() {} });
  // A searched place that is marked as a favourite.
  const { buildingName: placeName, ...place } = home;
  await drivingAgentApi.postDrivingAgentRecentSearchKeyword({ ...place, placeName, type: 'ARRIVAL' });
  const [search] = (await drivingAgentApi.getDrivingAgentRecentSearchKeyword()).payload;
  await drivingAgentApi.toggleDrivingAgentFavoritePlace(search?.uid ?? '');
  await act(() => invalidateTags(['place']));
  const button = await screen.findByText('삭제');
  await waitForQueries();
  const searchesKey = [queryKeyRegistry.DRIVING_AGENT_RECENT_SEARCH_KEYWORD];
  queryClient.setQueryData(searchesKey, (await drivingAgentApi.getDrivingAgentRecentSearchKeyword()).payload);
  await world.next({ path: FAVOURITES, method: 'GET', hang: true });
  await act(async () => void fireEvent.press(button));
  await act(async () => void fireEvent.press(button));
  await act(() => world.release());
  await waitForQueries();
  expect((await drivingAgentApi.getDrivingAgentFavoritePlace(['ETC'])).payload).toEqual([]);
  // The cached list of searches still has it as a favourite, so it must load again.
  expect(queryClient.getQueryState(searchesKey)?.isInvalidated).toBe(true);
});

test('a favourite that is no recent search any more is removed once even if the answer is lost', async () => {
  await world.signIn('areum');
  await getAuthData();
  const { buildingName, ...place } = home;
  const addSearch = (placeName: string) =>
    drivingAgentApi.postDrivingAgentRecentSearchKeyword({ ...place, placeName, type: 'ARRIVAL' });
  await addSearch(buildingName);
  const [search] = (await drivingAgentApi.getDrivingAgentRecentSearchKeyword()).payload;
  const change = { uid: search?.uid ?? '', isFavorite: false };
  await drivingAgentApi.toggleDrivingAgentFavoritePlace(change.uid);
  for (let count = 0; count < 20; count += 1) await addSearch(`${count}`);
  await world.next({ path: `${FAVOURITES}/:uid`, method: 'PUT', drop: true, acts: true });
  await expect(runWrite(toggleFavorite, change)).rejects.toThrow();
  await runWrite(toggleFavorite, change);
  expect((await drivingAgentApi.getDrivingAgentFavoritePlace(['ETC'])).payload).toEqual([]);
});
