import { useQuery } from '@tanstack/react-query';
import { act, renderHook } from '@testing-library/react-native';
import { AxiosError, type AxiosResponse } from 'axios';
import { withQueryClient } from '../../test/withQueryClient';
import { forgetAccountData, queryClient } from './queryClient';
import { CACHE_ONLY_OPTION, queryKeyRegistry as keys } from './queryKeys';

const failure = (status?: number, code = 'ERR_NETWORK') =>
  new AxiosError('', code, undefined, undefined, status ? ({ status } as AxiosResponse) : undefined);

beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  queryClient.clear();
  jest.useRealTimers();
});

test.each([
  ['no connection', 4, failure()],
  ['a server error', 4, failure(503)],
  ['a refusal', 1, failure(404)],
  ['a refusal that comes as a plain reply', 1, { status: 400, config: {}, data: null }],
  ['a time-out', 1, failure(undefined, 'ETIMEDOUT')],
  ['an error in the app’s own code', 1, new TypeError('no such field')],
])('when the result is %s, the number of tries to read is %i', async (_, tries, error) => {
  const read = jest.fn().mockRejectedValue(error);
  queryClient.fetchQuery({ queryKey: ['x'], queryFn: read }).catch(() => {});
  await jest.advanceTimersByTimeAsync(60_000);
  expect(read).toHaveBeenCalledTimes(tries);
});

test('a sign-out keeps public data, and removes the account’s from cache and screens; late replies are dropped', async () => {
  let late = (_: string) => {};
  let isSignedIn = true;
  const enabled = () => isSignedIn;
  const shown = renderHook(
    () => ({
      cars: useQuery({ queryKey: [keys.MY_CAR_LIST], queryFn: async () => 'my cars', enabled }).data,
      brands: useQuery({ queryKey: [keys.VEHICLE_BRANDS], queryFn: async () => 'brands', ...CACHE_ONLY_OPTION }).data,
      points: useQuery({
        queryKey: [keys.CURRENT_POINT, 1],
        queryFn: () => new Promise<string>((resolve) => (late = resolve)),
        enabled,
      }).data,
    }),
    withQueryClient,
  );
  await act(() => jest.advanceTimersByTimeAsync(10));
  expect(shown.result.current).toEqual({ cars: 'my cars', brands: 'brands', points: undefined });

  await act(async () => {
    isSignedIn = false;
    forgetAccountData();
    late('my points');
    await jest.advanceTimersByTimeAsync(10);
  });
  expect(shown.result.current).toEqual({ cars: undefined, brands: 'brands', points: undefined });
  const kept = queryClient
    .getQueryCache()
    .getAll()
    .filter(({ state }) => state.data !== undefined);
  expect(kept.map(({ queryKey }) => queryKey)).toEqual([[keys.VEHICLE_BRANDS]]);
});
