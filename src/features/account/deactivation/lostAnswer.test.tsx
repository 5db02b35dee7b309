import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { myCarsQuery } from '@/api/queries/myCars';
import { queryClient } from '@/api/queryClient';
import { state, USER_ACCESS_TOKEN } from '@/core/atoms';
import { createScreenOpener } from '../../../../test/createScreenOpener';
import { waitForQueries } from '../../../../test/waitForQueries';
import { world } from '../../../../test/world';
import { accountScreens } from '../screens';

const open = createScreenOpener(accountScreens, { as: 'minjun' });

const deleteAccount = async () => {
  fireEvent.press(await screen.findByRole('checkbox'));
  await act(async () => fireEvent.press(screen.getByRole('button', { name: '탈퇴하기' })));
};
const callServer = () => act(() => queryClient.fetchQuery(myCarsQuery).catch(() => {}));

test('a deletion whose answer was lost is confirmed as soon as the server no longer knows the user', async () => {
  await open('GNBUserDeactivationSubmit', { reasonId: 3 });
  await world.next({ path: '/api/auth/account/*', method: 'DELETE', drop: true, acts: true });
  await deleteAccount();
  // The server refuses the next call, because the account is gone.
  await callServer();
  await waitFor(() => expect(screen.queryByText('회원 탈퇴가 완료되었어요.')).toBeTruthy());
});

test('a deletion that was never sent does not count as done when the session runs out', async () => {
  // Without the profile the app does not know which account to delete.
  await world.next({ path: '/api/auth/auth/profile', drop: true, times: 8 });
  await open('GNBUserDeactivationSubmit', { reasonId: 3 });
  await deleteAccount();
  expect(await screen.findByText('오류가 발생했어요')).toBeTruthy();
  await world.expire();
  await callServer();
  await waitForQueries();
  expect(screen.queryByText('회원 탈퇴가 완료되었어요.')).toBeNull();
  expect(state.get(USER_ACCESS_TOKEN)).toBe('token-1001');
});
