import { act, fireEvent, screen } from '@testing-library/react-native';
import { createScreenOpener } from '../../../test/createScreenOpener';
import { nearbyScreens } from './screens';

const open = createScreenOpener(nearbyScreens);
const isBarred = () => screen.UNSAFE_queryAllByProps({ gestureEnabled: false }).length > 0;

test('an iPhone’s swipe leaves the search that a form has opened, but not one that lies over the list', async () => {
  await open('SearchNearbyServicScreen', { screen: 'ExpenditureLogDetail', category: '주유소' });
  const field = await screen.findByPlaceholderText(/검색$/);
  expect(isBarred()).toBe(false);
  // The arrow leads to the list.
  await act(async () => fireEvent.press(screen.getByRole('button', { name: '뒤로 가기' })));
  expect(isBarred()).toBe(false);
  await act(async () => fireEvent(field, 'focus'));
  expect(isBarred()).toBe(true);
});
