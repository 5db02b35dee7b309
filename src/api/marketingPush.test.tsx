import { act, renderHook, waitFor } from '@testing-library/react-native';
import { state, USER_ACCESS_TOKEN } from '@/core/atoms';
import { recordRequests } from '../../test/recorder';
import { withQueryClient } from '../../test/withQueryClient';
import { useFlarelane } from './marketingPush';
import { queryClient } from './queryClient';

jest.mock('@/core/settings', () => {
  const { settings } = jest.requireActual('@/core/settings');
  return { settings: { ...settings, ENVIRONMENT: 'PRODUCTION' } };
});

const recorder = recordRequests();
const takeRequests = () =>
  recorder.sent.splice(0).map(({ method, address }) => `${method} ${address.split('/api')[1]}`);
const signIn = (token: string) => act(async () => state.set(USER_ACCESS_TOKEN, token));

afterEach(() => queryClient.clear());

test.each([
  ['with consent', true, {}, true],
  ['without consent', false, {}, false],
  ['without consent, but forced', false, { force: true }, true],
])('marketing push %s', async (_, marketingNotificationYN, options, isAllowed) => {
  recorder.reply = () => Response.json({ data: { accountId: 7, marketingNotificationYN } });
  await signIn('token');
  const { result } = renderHook(() => useFlarelane(options), withQueryClient);
  await waitFor(() => expect(queryClient.isFetching()).toBe(0));
  await act(async () => new Promise((resolve) => setTimeout(resolve)));
  expect(Boolean(result.current)).toBe(isAllowed);
  expect(takeRequests()).toEqual(['GET /auth/auth/profile']);

  recorder.reply = () => new Response(null, { status: 500 });
  await result.current?.updateUserData();
  await result.current?.deleteUserData();
  expect(takeRequests()).toEqual(
    isAllowed ? ['POST /platform/v1/marketing/flarelane/track', 'DELETE /platform/v1/marketing/flarelane/users'] : [],
  );
});

test('marketing push does not ask for a profile while the user is signed out', async () => {
  await signIn('');
  const { result } = renderHook(() => useFlarelane(), withQueryClient);
  await act(async () => new Promise((resolve) => setTimeout(resolve)));
  expect(result.current).toBeUndefined();
  expect(takeRequests()).toEqual([]);
});
