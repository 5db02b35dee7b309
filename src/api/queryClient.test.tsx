import { useQuery } from '@tanstack/react-query';
import { act, renderHook } from '@testing-library/react-native';
import { AxiosError, type AxiosResponse } from 'axios';
import { cached } from '../../test/cached';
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
  ['no connection', failure(), 4],
  ['a stumbling server', failure(503), 4],
  ['a refusal', failure(404), 1],
  ['a refusal told as a bare reply', { status: 400, config: {}, data: null }, 1],
  ['a time-out', failure(undefined, 'ETIMEDOUT'), 1],
  ['a fault of our own', new TypeError('no such field'), 1],
])('after %s a read is tried this often', async (_, error, tries) => {
  const read = jest.fn().mockRejectedValue(error);
  queryClient.fetchQuery({ queryKey: ['x'], queryFn: read }).catch(() => {});
  await jest.advanceTimersByTimeAsync(60_000);
  expect(read).toHaveBeenCalledTimes(tries);
});

test('sign-out leaves public data alone and takes the account’s from cache, screens and late replies', async () => {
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
    cached,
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
