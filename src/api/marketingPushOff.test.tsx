import { act, renderHook } from '@testing-library/react-native';
import { state, USER_ACCESS_TOKEN } from '@/core/atoms';
import { recordRequests } from '../../test/recorder';
import { withQueryClient } from '../../test/withQueryClient';
import { useFlarelane } from './marketingPush';
import { queryClient } from './queryClient';

test('outside production there is no marketing push, not even a forced one', async () => {
  const { sent: sentRequests } = recordRequests();
  state.set(USER_ACCESS_TOKEN, 'token');
  const { result } = renderHook(() => useFlarelane({ force: true }), withQueryClient);
  await act(async () => new Promise((resolve) => setTimeout(resolve)));
  expect(result.current).toBeUndefined();
  expect(sentRequests).toEqual([]);
  queryClient.clear();
});
