import { act, renderHook } from '@testing-library/react-native';
import { cached } from '../../../test/cached';
import { settled } from '../../../test/settled';
import { world } from '../../../test/world';
import {
  useGetConsultingRequestListInfiniteQuery,
  useGetMatchingRequestListInfiniteQuery,
  useGetReviewList,
} from './queries';

test('a dealer’s reviews end with an empty page, not with a short one', async () => {
  const { result } = renderHook(() => useGetReviewList({ dealerId: 6001 }), cached);
  for (let page = 0; page < 4; page += 1) {
    await settled();
    await act(async () => void (result.current.hasNextPage && result.current.fetchNextPage()));
  }
  expect(result.current.rows).toHaveLength(12);
  expect((await world.calls()).map(({ query }) => query)).toEqual(
    ['0', '1', '2'].map((page) => ({ page, sort: 'create_dt,desc', size: '10', dealer_id: '6001' })),
  );
});

test('the lists of requests do not load before the account is known', async () => {
  renderHook(() => useGetMatchingRequestListInfiniteQuery({}), cached);
  renderHook(() => useGetConsultingRequestListInfiniteQuery({ account_id: 0 }), cached);
  await settled();
  expect(await world.calls()).toEqual([]);
});
