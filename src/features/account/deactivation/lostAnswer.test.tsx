import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { myCarsQuery } from '@/api/queries/myCars';
import { queryClient } from '@/api/queryClient';
import { createScreenOpener } from '../../../../test/createScreenOpener';
import { world } from '../../../../test/world';
import { accountScreens } from '../screens';

const open = createScreenOpener(accountScreens, { as: 'minjun' });

test('a deletion whose answer was lost is confirmed as soon as the server no longer knows the user', async () => {
  await open('GNBUserDeactivationSubmit', { reasonId: 3 });
  await act(async () => fireEvent.press(await screen.findByRole('checkbox')));
  await world.next({ path: '/api/auth/account/*', method: 'DELETE', drop: true, acts: true });
  await act(async () => fireEvent.press(screen.getByRole('button', { name: '탈퇴하기' })));
  // The server refuses the next call, because the account is gone.
  await act(() => queryClient.fetchQuery(myCarsQuery).catch(() => {}));
  await waitFor(() => expect(screen.queryByText('회원 탈퇴가 완료되었어요.')).toBeTruthy());
});
