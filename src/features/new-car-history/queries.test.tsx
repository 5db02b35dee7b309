import { act, renderHook } from '@testing-library/react-native';
import { waitForQueries } from '../../../test/waitForQueries';
import { withQueryClient } from '../../../test/withQueryClient';
import { world } from '../../../test/world';
import {
  useGetConsultingRequestListInfiniteQuery,
  useGetMatchingRequestListInfiniteQuery,
  useGetReviewList,
} from './queries';

test('a dealer’s reviews end with an empty page, not with a short one', async () => {
  const { result } = renderHook(() => useGetReviewList({ dealerId: 6001 }), withQueryClient);
  for (let page = 0; page < 4; page += 1) {
    await waitForQueries();
    await act(async () => void (result.current.hasNextPage && result.current.fetchNextPage()));
  }
  expect(result.current.rows).toHaveLength(12);
  expect((await world.calls()).map(({ query }) => query)).toEqual(
    ['0', '1', '2'].map((page) => ({ page, sort: 'create_dt,desc', size: '10', dealer_id: '6001' })),
  );
});

test('the lists of requests do not load before the account is known', async () => {
  renderHook(() => useGetMatchingRequestListInfiniteQuery({}), withQueryClient);
  renderHook(() => useGetConsultingRequestListInfiniteQuery({ account_id: 0 }), withQueryClient);
  await waitForQueries();
  expect(await world.calls()).toEqual([]);
});
