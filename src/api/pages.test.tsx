import { act, renderHook, waitFor } from '@testing-library/react-native';
import { createDeferred } from '../../test/createDeferred';
import { withQueryClient } from '../../test/withQueryClient';
import { usePages } from './pages';
import { forgetAccountData } from './queryClient';

test('after a sign-out no further page of the last user’s list is requested', async () => {
  const page = (row: string) => ({ data: [row], page: { hasNext: true } });
  const load = jest.fn(async (index: number) => page(`row ${index}`));
  const list = renderHook(() => usePages({ queryKey: ['a list'], load }), withQueryClient);
  await waitFor(() => expect(list.result.current.rows).toHaveLength(1));
  await act(() => list.result.current.fetchNextPage());

  const firstPage = createDeferred<ReturnType<typeof page>>();
  load.mockReturnValueOnce(firstPage.promise);
  await act(async () => void list.result.current.refetch());
  list.unmount();
  forgetAccountData();
  await act(async () => firstPage.resolve(page('row 0')));
  expect(load.mock.calls.map(([index]) => index)).toEqual([0, 1, 0]);
});
