import { act, renderHook, waitFor } from '@testing-library/react-native';
import { state, USER_ACCESS_TOKEN } from '@/core/atoms';
import { recordRequests } from '../../test/recorder';
import { withQueryClient } from '../../test/withQueryClient';
import { flarelane, useFlarelane } from './marketingPush';
import { queryClient } from './queryClient';

// Marketing push exists in production only.
jest.mock('@/core/settings', () => {
  const { settings } = jest.requireActual('@/core/settings');
  return { settings: { ...settings, ENVIRONMENT: 'PRODUCTION' } };
});

const recorder = recordRequests();
const takeRequests = () =>
  recorder.sent.splice(0).map(({ method, address }) => `${method} ${address.split('/api')[1]}`);
const setAccessToken = (token: string) => act(async () => state.set(USER_ACCESS_TOKEN, token));

afterEach(() => queryClient.clear());

test.each([
  ['allowed with consent', true, {}, true],
  ['not allowed without consent', false, {}, false],
  ['allowed without consent if forced', false, { force: true }, true],
])('marketing push is %s', async (_, marketingNotificationYN, options, isAllowed) => {
  recorder.reply = () => Response.json({ data: { accountId: 7, marketingNotificationYN } });
  await setAccessToken('token');
  const { result } = renderHook(() => useFlarelane(options), withQueryClient);
  await waitFor(() => expect(queryClient.isFetching()).toBe(0));
  await act(async () => new Promise((resolve) => setTimeout(resolve)));
  expect(Boolean(result.current)).toBe(isAllowed);
  expect(takeRequests()).toEqual(['GET /auth/auth/profile']);
});

test('a failure of the back end does not reach the callers of marketing push', async () => {
  recorder.reply = () => new Response(null, { status: 500 });
  await flarelane?.updateUserData();
  await flarelane?.deleteUserData();
  expect(takeRequests()).toEqual([
    'POST /platform/v1/marketing/flarelane/track',
    'DELETE /platform/v1/marketing/flarelane/users',
  ]);
});

test('marketing push does not ask for a profile while the user is signed out', async () => {
  await setAccessToken('');
  const { result } = renderHook(() => useFlarelane(), withQueryClient);
  await act(async () => new Promise((resolve) => setTimeout(resolve)));
  expect(result.current).toBeUndefined();
  expect(takeRequests()).toEqual([]);
});
