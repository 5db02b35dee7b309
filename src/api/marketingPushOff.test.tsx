import { QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { state, USER_ACCESS_TOKEN } from '@/core/atoms';
import { useFlarelane } from './marketingPush';
import { queryClient } from './queryClient';
import { recordRequests } from './recorder';

test('outside production there is no marketing push, not even for a session’s own steps', async () => {
  const { sent } = recordRequests();
  state.set(USER_ACCESS_TOKEN, 'token');
  const wrapper = ({ children }: { children: ReactNode }) => (
    <QueryClientProvider client={queryClient}>{children}</QueryClientProvider>
  );
  const { result } = renderHook(() => useFlarelane({ force: true }), { wrapper });
  await act(async () => new Promise((resolve) => setTimeout(resolve)));
  expect(result.current).toBeUndefined();
  expect(sent).toEqual([]);
  queryClient.clear();
});
