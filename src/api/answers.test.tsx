import { useQuery } from '@tanstack/react-query';
import { act, renderHook } from '@testing-library/react-native';
import { AxiosError, type AxiosResponse } from 'axios';
import { sessionChanged } from '@/core/session';
import { withQueryClient } from '../../test/withQueryClient';
import { changedData, rememberWrite } from './answers';
import { usePages } from './pages';
import { queryClient } from './queryClient';
import { queryKeyRegistry as keys } from './queryKeys';
import { runWrite, type Write } from './write';

/** The service's coupons, and since when it has them, the newest last. */
let states: { at: number; coupons: string[] }[] = [];
let lag = 0;
const load = jest.fn(async () => states.findLast(({ at }) => at <= Date.now() - lag)?.coupons ?? []);
const add = async (coupon: string) => {
  states.push({ at: Date.now(), coupons: [...(states.at(-1)?.coupons ?? []), coupon] });
};

const queryKey = [keys.COUPON_LIST];
const addition: Write<string, unknown> = { canResend: true, send: add, changes: ['coupon'], resetsLists: true };
const change: Write<string, unknown> = {
  ...addition,
  resetsLists: undefined,
  accept: (_, coupon) =>
    changedData<string[]>({ queryKey }, (coupons) => (coupons.includes(coupon) ? coupons : [...coupons, coupon])),
};

const pass = (milliseconds: number) => act(() => jest.advanceTimersByTimeAsync(milliseconds));
async function openList() {
  const list = renderHook(() => useQuery({ queryKey, queryFn: load }), withQueryClient);
  await pass(10);
  load.mockClear();
  return list.result;
}

beforeEach(() => {
  jest.useFakeTimers();
  states = [{ at: 0, coupons: ['old'] }];
});
afterEach(() => {
  sessionChanged.emit();
  queryClient.clear();
  jest.useRealTimers();
});

test.each([
  // The second load is for what the write may not have changed everywhere.
  ['does not lag', 0, change, { at: 10, shows: ['old', 'new'], loads: 1 }],
  ['does not lag', 0, addition, { at: 10, shows: ['old', 'new'], loads: 1 }],
  ['lags for a second', 1000, change, { at: 10, shows: ['old', 'new'], loads: 2 }],
  ['lags for a second', 1000, addition, { at: 2010, shows: ['old', 'new'], loads: 2 }],
  ['lags for five seconds', 5000, change, { at: 10, shows: ['old', 'new'], loads: 3 }],
  ['lags for five seconds', 5000, addition, { at: 6010, shows: ['old', 'new'], loads: 3 }],
  [
    'lags for a second',
    1000,
    { ...addition, surelyChanges: () => true },
    // It counts as loading until then.
    { at: 1010, shows: ['old', 'new'], loads: 3, before: undefined },
  ],
] as [string, number, Write<string, unknown>, { at: number; shows: string[]; loads: number; before?: undefined }][])(
  'a list shows what was written, though the service %s (%i ms)',
  async (_, milliseconds, write, { at, shows, loads, ...rest }) => {
    lag = milliseconds;
    const list = await openList();
    await act(async () => void runWrite(write, 'new'));
    if ('before' in rest) {
      await pass(500);
      expect(list.current.data).toBe(rest.before);
      await pass(at - 500);
    } else await pass(at);
    expect(list.current.data).toEqual(shows);
    await pass(60_000);
    expect(list.current.data).toEqual(shows);
    expect(load).toHaveBeenCalledTimes(loads);
  },
);

test('a host that does not know a new record yet is asked again; what is refused later stays refused', async () => {
  const refusal = new AxiosError('', undefined, undefined, undefined, { status: 403, data: {} } as AxiosResponse);
  rememberWrite({ isAboutNew: ([, id]) => id === 7 });
  const log = jest.fn().mockRejectedValueOnce(refusal).mockResolvedValueOnce([]).mockRejectedValue(refusal);
  const read = (id: number) => queryClient.fetchQuery({ queryKey: ['log', id], queryFn: log });
  const firstRead = read(7);
  await pass(600);
  expect(await firstRead).toEqual([]);
  await expect(read(8)).rejects.toBe(refusal);
  await pass(6000);
  await expect(read(7)).rejects.toBe(refusal);
});

test('a long list loads only once after a change on a later page: whoever scrolls on waits for it', async () => {
  lag = 0;
  const loadPage = async (page: number) => ({ data: page ? await load() : ['first'], page: { hasNext: !page } });
  const list = renderHook(() => usePages({ queryKey, load: loadPage }), withQueryClient).result;
  await pass(10);
  await act(async () => void list.current.fetchNextPage());
  load.mockClear();
  await act(async () => void runWrite({ ...addition, resetsLists: undefined }, 'new'));
  await pass(60_000);
  expect(list.current.rows).toEqual(['first', 'old', 'new']);
  expect(load).toHaveBeenCalledTimes(1);
});

test('a list in pages counts as loading until its first page has the new row', async () => {
  lag = 1000;
  const loadPage = async () => ({ data: await load(), page: { hasNext: false } });
  const list = renderHook(() => usePages({ queryKey, load: loadPage }), withQueryClient).result;
  await pass(10);
  await act(async () => void runWrite({ ...addition, surelyChanges: () => true }, 'new'));
  await pass(500);
  expect(list.current.rows).toBeUndefined();
  await pass(1000);
  expect(list.current.rows).toEqual(['old', 'new']);
});

test('a list that opens only after its first record was written counts as loading, not as empty', async () => {
  lag = 1000;
  states = [];
  await act(async () => void runWrite({ ...addition, surelyChanges: () => true }, 'new'));
  const list = await openList();
  const loadPage = async () => ({ data: await load(), page: { hasNext: false } });
  const pages = renderHook(
    () => usePages({ queryKey: [...queryKey, 'pages'], load: loadPage }),
    withQueryClient,
  ).result;
  await pass(500);
  expect([list.current.data, pages.current.rows]).toEqual([undefined, undefined]);
  await pass(1500);
  expect([list.current.data, pages.current.rows]).toEqual([['new'], ['new']]);
});

test('a list does not load for seconds when the new row is deleted at once', async () => {
  lag = 0;
  const list = await openList();
  const surelyAdd = { ...addition, surelyChanges: () => true };
  await act(async () => void runWrite(surelyAdd, 'new'));
  await pass(2500);
  const remove = async () => void states.push({ at: Date.now(), coupons: ['old'] });
  await act(async () => void runWrite({ ...addition, send: remove }, 'new'));
  await pass(10);
  expect(list.current.data).toEqual(['old']);
});

test('after a lost answer, "not there" may only be old: nothing is sent twice', async () => {
  lag = 5000;
  const send = jest.fn(async (coupon: string) => {
    await add(coupon);
    throw new AxiosError('', 'ERR_NETWORK');
  });
  const findOutcome = async (coupon: string) => (await load()).find((stored) => stored === coupon);
  const write = { send, findOutcome, recordKey: () => 'lost' };
  await expect(runWrite(write, 'new')).rejects.toThrow();
  const retry = runWrite(write, 'new');
  await pass(8000);
  expect(await retry).toBe('new');
  expect(send).toHaveBeenCalledTimes(1);
});

test('after a lost answer, the list that has the new record already does not load for seconds', async () => {
  lag = 0;
  const list = await openList();
  const send = async (coupon: string) => {
    await add(coupon);
    throw new AxiosError('', 'ERR_NETWORK');
  };
  const findOutcome = async (coupon: string) => (await load()).find((stored) => stored === coupon);
  const write: Write<string, unknown> = { ...addition, send, findOutcome, surelyChanges: () => true };
  await act(async () => void (await runWrite(write, 'new').catch(() => {})));
  await pass(10);
  await act(async () => void runWrite(write, 'new'));
  await pass(10);
  expect(list.current.data).toEqual(['old', 'new']);
});

test.each<[string, Partial<Write<string, unknown>>]>([
  ['may go out again', { canResend: true }],
  ['failed without a connection, before the earlier records were known', { listMatching: () => Promise.reject() }],
])('what %s is sent at once: there is nothing to look for', async (_, lookups) => {
  const send = jest.fn().mockRejectedValueOnce(new AxiosError('', 'ERR_NETWORK')).mockResolvedValue('stored');
  const write = { ...lookups, send } as Write<string, unknown>;
  await expect(runWrite(write, 'new')).rejects.toThrow();
  expect(await runWrite(write, 'new')).toBe('stored');
});
