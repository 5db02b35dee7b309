import { act, fireEvent, screen } from '@testing-library/react-native';
import { navigator } from '@/core/navigation';
import { createScreenOpener } from '../../../../test/createScreenOpener';
import { waitForQueries } from '../../../../test/waitForQueries';
import { newCarCatalogueScreens } from '../screens';

const open = createScreenOpener(newCarCatalogueScreens);
const tapPhone = () => act(async () => void fireEvent.press(screen.getByLabelText('휴대폰 번호')));
const currentScreen = () => navigator.getCurrentRoute()?.name;

test.each([
  ['haeun', 'without a phone number gets from the empty field to the profile', 'GNBUserProfile'],
  ['ara', 'whose number stands there stays at the form', 'ApplyInstantDelivery'],
] as const)('%s, a member %s', async (as, _, screenName) => {
  await open('ApplyInstantDelivery', { id: 3002 }, { as });
  await waitForQueries();
  await tapPhone();
  expect(currentScreen()).toBe(screenName);
});
