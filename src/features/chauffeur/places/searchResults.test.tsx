import { act, fireEvent, screen } from '@testing-library/react-native';
import { createScreenOpener } from '../../../../test/createScreenOpener';
import { waitForQueries } from '../../../../test/waitForQueries';
import { chauffeurScreens } from '../screens';

const open = createScreenOpener(
  { DrivingAgentSearchLocation: chauffeurScreens.DrivingAgentSearchLocation },
  { as: 'areum' },
);
const type = (text: string) =>
  act(async () => void fireEvent.changeText(screen.getByPlaceholderText('주소 또는 장소를 검색해주세요'), text));

test('places that share an id leave the list with the search that found them', async () => {
  await open('DrivingAgentSearchLocation', { type: 'ARRIVAL', onSelectLocation() {} });
  await type('석촌호수');
  await waitForQueries();
  expect(screen.getAllByText(/^석촌호수/)).toHaveLength(3);
  await type('석촌호수 서호');
  await waitForQueries();
  expect(screen.getAllByText(/^석촌호수/)).toHaveLength(1);
});

test('if no found place has a road address, the user hears that there is no result, but not while still typing', async () => {
  await open('DrivingAgentSearchLocation', { type: 'ARRIVAL', onSelectLocation() {} });
  await type('약수터');
  await waitForQueries();
  expect(screen.queryByText('검색 결과가 없습니다')).toBeNull();
  expect(await screen.findByText('검색 결과가 없습니다')).toBeTruthy();
});
