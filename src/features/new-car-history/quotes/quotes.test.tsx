import { act, fireEvent, screen } from '@testing-library/react-native';
import { goBack } from '@/core/navigation';
import { createScreenOpener } from '../../../../test/createScreenOpener';
import { waitForQueries } from '../../../../test/waitForQueries';
import { newCarHistoryScreens } from '../screens';

const open = createScreenOpener(newCarHistoryScreens, { as: 'minjun' });
const newBadges = () => screen.getAllByLabelText('새 견적');

test('a quote that the user has read is no longer marked as new in the open list', async () => {
  await open('NewCarMatchingHistoryDetail', { matchingRequestId: 7105 });
  await waitForQueries();
  expect(newBadges()).toHaveLength(2);
  await act(async () => fireEvent.press(screen.getByText('-7,500,000원')));
  await waitForQueries();
  await act(async () => goBack());
  await waitForQueries();
  expect(newBadges()).toHaveLength(1);
});
