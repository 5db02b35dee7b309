import { state, USER_ACCESS_TOKEN } from '@/core/atoms';
import { pendingRetries } from '@/core/retryAfterOutage';
import { push } from '@/platform/push';
import { dropPushToken } from './pushes';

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
