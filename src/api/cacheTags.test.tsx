import { useQuery } from '@tanstack/react-query';
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { createDeferred } from '../../test/createDeferred';
import { withQueryClient } from '../../test/withQueryClient';
import { invalidateTags } from './cacheTags';
import { queryClient } from './queryClient';
import { queryKeyRegistry as keys } from './queryKeys';

afterEach(() => queryClient.clear());

test('a changed fact loads all queries that depend on it again, except those of a deleted record', async () => {
  const asked: unknown[] = [];
  const read = (...queryKey: unknown[]) => ({ queryKey, queryFn: async () => asked.push(queryKey) });
  const shown = [
    read(keys.EXPENDITURE_LOG_DETAIL, { vehicleId: 1, expenditureLogId: 7 }),
    read(keys.EXPENDITURE_LOG_DETAIL, { vehicleId: 1, expenditureLogId: 8 }),
    read(keys.INSPECTION_LIST, { vehicleId: 1 }),
    read(keys.COUPON_LIST, 1),
  ];
  renderHook(() => shown.map((query) => useQuery(query)), withQueryClient);
  await act(async () => {});
  asked.length = 0;
  await act(
    async () =>
      void (await invalidateTags(['expense'], { deletedKey: [keys.EXPENDITURE_LOG_DETAIL, { expenditureLogId: 7 }] })),
  );
  expect(asked).toEqual([shown[1]?.queryKey, shown[2]?.queryKey]);
});

test('an answer that was asked for before a change is not shown, not even as the first one', async () => {
  const answers = [createDeferred<string>(), createDeferred<string>()];
  const others = [...answers];
  const query = { queryKey: [keys.COUPON_LIST, 2], queryFn: () => others.shift()?.promise };
  const { result } = renderHook(() => useQuery(query), withQueryClient);
  const early = queryClient.fetchQuery(query);
  await act(async () => void invalidateTags(['coupon']));
  await act(async () => answers[0]?.resolve('before'));
  expect(result.current.data).toBeUndefined();
  await act(async () => answers[1]?.resolve('after'));
  expect(await early).toBe('after');
  await waitFor(() => expect(result.current.data).toBe('after'));
});

test.each([
  { when: 'is closed during the change', isOpen: false, seen: undefined },
  { when: 'closes before its data have loaded again', isOpen: true, seen: undefined },
  { when: 'is closed while the change is in doubt', isOpen: false, options: { isDoubtful: true }, seen: 'old' },
])('a screen that $when begins with "$seen" when it opens again', async ({ isOpen, options, seen }) => {
  let answer = Promise.resolve('old');
  const query = { queryKey: [keys.COUPON_LIST, 3], queryFn: () => answer };
  const open = () => renderHook(() => useQuery(query), withQueryClient);
  const first = open();
  await waitFor(() => expect(first.result.current.data).toBe('old'));
  const late = createDeferred<string>();
  answer = late.promise;
  if (!isOpen) first.unmount();
  await act(async () => void invalidateTags(['coupon'], options));
  if (isOpen) expect(first.result.current.data).toBe('old');
  first.unmount();
  const { result } = open();
  expect(result.current.data).toBe(seen);
  await act(async () => late.resolve('new'));
  await waitFor(() => expect(result.current.data).toBe('new'));
});
