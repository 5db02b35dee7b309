import { useQuery } from '@tanstack/react-query';
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { createDeferred } from '../../test/createDeferred';
import { withQueryClient } from '../../test/withQueryClient';
import { invalidateTags, reloadOlderFigures } from './cacheTags';
import { queryClient } from './queryClient';
import { queryKeyRegistry as keys } from './queryKeys';

afterEach(() => queryClient.clear());

test('invalidating a tag loads all queries that depend on it again, except those of a deleted record', async () => {
  const loadedKeys: unknown[] = [];
  const queryFor = (...queryKey: unknown[]) => ({ queryKey, queryFn: async () => loadedKeys.push(queryKey) });
  const queries = [
    queryFor(keys.EXPENDITURE_LOG_DETAIL, { vehicleId: 1, expenditureLogId: 7 }),
    queryFor(keys.EXPENDITURE_LOG_DETAIL, { vehicleId: 1, expenditureLogId: 8 }),
    queryFor(keys.INSPECTION_LIST, { vehicleId: 1 }),
    queryFor(keys.COUPON_LIST, 1),
  ];
  renderHook(() => queries.map((query) => useQuery(query)), withQueryClient);
  await act(async () => {});
  loadedKeys.length = 0;
  await act(
    async () =>
      void (await invalidateTags(['expense'], { deletedKey: [keys.EXPENDITURE_LOG_DETAIL, { expenditureLogId: 7 }] })),
  );
  expect(loadedKeys).toEqual([queries[1]?.queryKey, queries[2]?.queryKey]);
});

test('if data change while a screen loads them for the first time, the running request is replaced', async () => {
  const replies = [createDeferred<string>(), createDeferred<string>()];
  const nextReplies = [...replies];
  const query = { queryKey: [keys.COUPON_LIST, 2], queryFn: () => nextReplies.shift()?.promise };
  const { result } = renderHook(() => useQuery(query), withQueryClient);
  const earlyRead = queryClient.fetchQuery(query);
  await act(async () => void invalidateTags(['coupon']));
  await act(async () => replies[0]?.resolve('old'));
  expect(result.current.data).toBeUndefined();
  await act(async () => replies[1]?.resolve('new'));
  expect(await earlyRead).toBe('new');
  await waitFor(() => expect(result.current.data).toBe('new'));
});

test.each([
  { when: 'is closed when the data change', isOpen: false, reaction: 'waits for the new data', firstData: undefined },
  { when: 'closes before its data have loaded again', isOpen: true, reaction: 'waits for them', firstData: undefined },
  {
    when: 'is closed when the data may have changed',
    isOpen: false,
    options: { isDoubtful: true },
    reaction: 'shows the old data until the new ones have loaded',
    firstData: 'old',
  },
])('a screen that $when $reaction when it opens again', async ({ isOpen, options, firstData }) => {
  let reply = Promise.resolve('old');
  const query = { queryKey: [keys.COUPON_LIST, 3], queryFn: () => reply };
  const open = () => renderHook(() => useQuery(query), withQueryClient);
  const firstScreen = open();
  await waitFor(() => expect(firstScreen.result.current.data).toBe('old'));
  const newReply = createDeferred<string>();
  reply = newReply.promise;
  if (!isOpen) firstScreen.unmount();
  await act(async () => void invalidateTags(['coupon'], options));
  if (isOpen) expect(firstScreen.result.current.data).toBe('old');
  firstScreen.unmount();
  const { result } = open();
  expect(result.current.data).toBe(firstData);
  await act(async () => newReply.resolve('new'));
  await waitFor(() => expect(result.current.data).toBe('new'));
});

test('a log that has just loaded brings older figures up to date, not those of its own age', async () => {
  const loadedNames: unknown[] = [];
  const queries = [keys.EXPENDITURE_LOG_MONTHLY_STATISTICS, keys.EXPENDITURE_LOG_LIST, keys.COUPON_LIST].map(
    (name) => ({ queryKey: [name], queryFn: async () => loadedNames.push(name), staleTime: Number.POSITIVE_INFINITY }),
  );
  const aMinuteAgo = { updatedAt: Date.now() - 60_000 };
  queryClient.setQueryData([keys.EXPENDITURE_LOG_MONTHLY_STATISTICS], 0, aMinuteAgo);
  queryClient.setQueryData([keys.EXPENDITURE_LOG_LIST], 0);
  queryClient.setQueryData([keys.COUPON_LIST], 0, aMinuteAgo);
  renderHook(() => queries.map((query) => useQuery(query)), withQueryClient);
  await act(async () => reloadOlderFigures('expense'));
  expect(loadedNames).toEqual([keys.EXPENDITURE_LOG_MONTHLY_STATISTICS]);
});
