import { QueryClientProvider } from '@tanstack/react-query';
import type { ReactNode } from 'react';
import { queryClient } from '@/api/queryClient';

// Otherwise jest would not end before the cache has dropped its last query, five minutes later.
afterAll(() => queryClient.clear());

/** Options to render a hook or component that uses queries: `renderHook(useMyCar, withQueryClient)`. */
export const withQueryClient = {
  wrapper: ({ children }: { children: ReactNode }) => (
    <QueryClientProvider client={queryClient}>{children}</QueryClientProvider>
  ),
};
