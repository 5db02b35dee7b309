import { act, fireEvent, screen } from '@testing-library/react-native';
import { createScreenOpener, routeNames } from '../../../../test/createScreenOpener';
import { waitForQueries } from '../../../../test/waitForQueries';
import { world } from '../../../../test/world';
import { getAuthData } from '../account';
import { drivingAgentApi } from '../drivingAgentApi';
import { chauffeurScreens } from '../screens';

const open = createScreenOpener({ DrivingAgentSearchLocation: chauffeurScreens.DrivingAgentSearchLocation });
const FAVOURITES = '/api/platform/v2/driving-agent/search-keywords/favorite';
const home = { address: '서울 송파구 올림픽로 140', placeName: '잠실호수마을', latitude: 37.51, longitude: 127.088 };

/** Presses a chip before the saved places have loaded. Returns the names of the places that it has chosen by then and later. */
async function pressEarly(chip: string, answer: object = {}) {
  await world.signIn('areum');
  await getAuthData();
  await drivingAgentApi.postDrivingAgentFavoritePlace({ ...home, placeType: 'HOME' });
  await world.next({ path: FAVOURITES, method: 'GET', hang: true, acts: true, ...answer });
  const onSelectLocation = jest.fn();
  await open('DrivingAgentSearchLocation', { type: 'ARRIVAL', isShowBookmarkBar: true, onSelectLocation });
  await act(async () => void fireEvent.press(await screen.findByText(chip)));
  expect(routeNames()).toEqual(['MainBottomTab', 'DrivingAgentSearchLocation']);
  await act(() => world.release());
  await waitForQueries();
  return onSelectLocation.mock.calls.map(([place]) => place.buildingName);
}

test('a chip that is pressed before the saved places have loaded waits for them', async () => {
  expect(await pressEarly('집')).toEqual([home.placeName]);
});

test('only a place that is not saved leads to the list of favourites', async () => {
  expect(await pressEarly('회사')).toEqual([]);
  expect(routeNames()).toContain('DrivingAgentBookmarkLocationList');
});
