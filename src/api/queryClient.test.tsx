import { useQuery } from '@tanstack/react-query';
import { act, renderHook } from '@testing-library/react-native';
import { AxiosError, type AxiosResponse } from 'axios';
import { withQueryClient } from '../../test/withQueryClient';
import { forgetAccountData, queryClient } from './queryClient';
import { queryKeyRegistry as keys } from './queryKeys';

const requestError = (status?: number, code = 'ERR_NETWORK') =>
  new AxiosError('', code, undefined, undefined, status ? ({ status } as AxiosResponse) : undefined);

beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  queryClient.clear();
  jest.useRealTimers();
});

test.each([
  ['no connection', 4, requestError()],
  ['a server error', 4, requestError(503)],
  ['a refusal', 1, requestError(404)],
  ['a refusal that comes as a plain reply', 1, { status: 400, config: {}, data: null }],
  ['a timeout', 1, requestError(undefined, 'ETIMEDOUT')],
  ['an error in the app’s own code', 1, new TypeError('no such field')],
])('after %s, a query is sent %i times in all', async (_, tries, error) => {
  const load = jest.fn().mockRejectedValue(error);
  queryClient.fetchQuery({ queryKey: ['x'], queryFn: load }).catch(() => {});
  await jest.advanceTimersByTimeAsync(60_000);
  expect(load).toHaveBeenCalledTimes(tries);
});

test('a sign-out keeps public data, and removes the account’s from cache and screens; late replies are dropped', async () => {
  let resolveLateReply = (_: string) => {};
  let isSignedIn = true;
  const enabled = () => isSignedIn;
  const screen = renderHook(
    () => ({
      cars: useQuery({ queryKey: [keys.MY_CAR_LIST], queryFn: async () => 'my cars', enabled }).data,
      brands: useQuery({ queryKey: [keys.VEHICLE_BRANDS], queryFn: async () => 'brands' }).data,
      points: useQuery({
        queryKey: [keys.CURRENT_POINT, 1],
        queryFn: () => new Promise<string>((resolve) => (resolveLateReply = resolve)),
        enabled,
      }).data,
    }),
    withQueryClient,
  );
  await act(() => jest.advanceTimersByTimeAsync(10));
  expect(screen.result.current).toEqual({ cars: 'my cars', brands: 'brands', points: undefined });

  await act(async () => {
    isSignedIn = false;
    forgetAccountData();
    resolveLateReply('my points');
    await jest.advanceTimersByTimeAsync(10);
  });
  expect(screen.result.current).toEqual({ cars: undefined, brands: 'brands', points: undefined });
  const cachedQueries = queryClient
    .getQueryCache()
    .getAll()
    .filter(({ state }) => state.data !== undefined);
  expect(cachedQueries.map(({ queryKey }) => queryKey)).toEqual([[keys.VEHICLE_BRANDS]]);
});
