import { act, renderHook } from '@testing-library/react-native';
import { setTempAuthorization } from '@/api/clients';
import { dialogHost } from '@/core/dialog';
import { lifecycle } from '@/platform/lifecycle';
import type { AppState } from '@/platform/lifecycle.types';
import { withQueryClient } from '../../../../test/withQueryClient';
import { world } from '../../../../test/world';
import { useMailConfirmation } from './useMailConfirmation';

test('if the user presses the button while the app already checks the address, no second call is sent, and a failure shows', async () => {
  const openDialog = jest.spyOn(dialogHost, 'open').mockImplementation(() => {});
  let changeAppState = (_: AppState) => {};
  jest.spyOn(lifecycle, 'on').mockImplementation((listener) => {
    changeAppState = listener;
    return () => {};
  });
  const path = '/api/auth/account/initial-user-info';
  // The first call waits for `release` and then fails, like all its repetitions.
  await world.next({ path, hang: true, drop: true });
  await world.next({ path, drop: true, times: 9 });
  setTempAuthorization('token-1004');
  const { result: pressButton } = renderHook(
    () => useMailConfirmation({ accessToken: 'token-1004', providerNm: 'kavrin', alreadySignedUp: true }),
    withQueryClient,
  );

  await act(async () => changeAppState('active'));
  let check: Promise<unknown> = Promise.resolve();
  await act(async () => {
    check = pressButton.current();
  });
  expect((await world.calls()).filter((call) => call.path === path)).toHaveLength(1);
  await act(async () => {
    await world.release();
    await check;
  });
  expect(openDialog).toHaveBeenCalledTimes(1);
});
