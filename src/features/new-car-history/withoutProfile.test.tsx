import { screen } from '@testing-library/react-native';
import { createScreenOpener } from '../../../test/createScreenOpener';
import { waitForQueries } from '../../../test/waitForQueries';
import { world } from '../../../test/world';
import { newCarHistoryScreens } from './screens';

const open = createScreenOpener(newCarHistoryScreens);

test.each([
  ['NewCarMyReview', '후기'],
  ['NewCarHistoryTab', '견적'],
] as const)('%s shows a failure when the account cannot be loaded', async (name, dataName) => {
  await world.next({ path: '/api/auth/auth/profile', status: 400, times: 9 });
  await open(name, undefined, { as: 'minjun' });
  await waitForQueries();
  expect(screen.getByText(new RegExp(`^${dataName}[을를] 불러오지 못했어요`))).toBeVisible();
});
