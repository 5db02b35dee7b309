import { state, USER_ACCESS_TOKEN } from '@/core/atoms';
import { pendingRetries } from '@/core/retryAfterOutage';
import { lifecycle } from '@/platform/lifecycle';
import type { AppState } from '@/platform/lifecycle.types';
import { permissions } from '@/platform/permissions';
import { push } from '@/platform/push';
import { world } from '../../../../test/world';
import { dropPushToken, registerForPushes } from './pushes';

test.each([
  ['is dropped after the outage', '', 2],
  ['stays when the next user has signed in', 'token-1002', 1],
])('a push token that could not be dropped at the sign-out %s', async (_, accessToken, calls) => {
  const dropToken = jest.spyOn(push, 'dropToken').mockRejectedValueOnce(new Error('offline')).mockResolvedValue();
  await dropPushToken();
  state.set(USER_ACCESS_TOKEN, accessToken);
  const [pendingRetry] = pendingRetries;
  pendingRetries.clear();
  await pendingRetry?.retry();
  expect(dropToken).toHaveBeenCalledTimes(calls);
  dropToken.mockRestore();
});

test.each([
  ['gets the pushes from then on', 'minjun', ['PUT']],
  ['does not get those of a user who has signed out since', undefined, []],
] as const)('a phone whose notifications are allowed only later, in its settings, %s', async (_, name, sentCalls) => {
  await world.signIn('minjun');
  const listeners = new Set<(appState: AppState) => unknown>();
  jest.spyOn(lifecycle, 'on').mockImplementation((listener) => {
    listeners.add(listener);
    return () => listeners.delete(listener);
  });
  const returnToApp = () => Promise.all([...listeners].map((listener) => listener('active')));
  jest.spyOn(push, 'token').mockResolvedValue('phone');
  const check = jest.spyOn(permissions, 'check').mockResolvedValue('blocked');
  const registration = registerForPushes('token-1001', Promise.resolve(null));
  await returnToApp();
  if (!name) state.set(USER_ACCESS_TOKEN, '');
  check.mockResolvedValue('granted');
  await returnToApp();
  await registration;
  expect((await world.calls()).map(({ method }) => method).filter((method) => method === 'PUT')).toEqual(sentCalls);
  expect(listeners.size).toBe(0);
});
