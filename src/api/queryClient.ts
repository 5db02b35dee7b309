import { notifyManager, QueryClient } from '@tanstack/react-query';
import { isAxiosError } from 'axios';
import { errorReply, isTimeout } from './envelopes';
import { PUBLIC_DATA } from './queryKeys';

/** Another try helps when the connection broke or the server stumbled, not when it refused or took too long. */
function isWorthRepeating(error: unknown) {
  const reply = errorReply(error);
  return reply ? reply.status >= 500 : isAxiosError(error) && !isTimeout(error);
}

/** For a query's `retry`: so many further tries. */
export const retryUpTo = (tries: number) => (failures: number, error: Error) =>
  failures < tries && isWorthRepeating(error);

/** The app's one cache of server data. Data count as stale at once; networkMode "always" asks even without a signal. */
export const queryClient = new QueryClient({
  defaultOptions: {
    queries: {
      networkMode: 'always',
      refetchOnWindowFocus: false,
      refetchOnReconnect: false,
      retry: retryUpTo(3),
    },
  },
});

/** For sign-out: what runs is cancelled, shown data vanish, and nothing of the account is left for the next one. */
export function forgetAccountData() {
  const cache = queryClient.getQueryCache();
  notifyManager.batch(() => {
    for (const query of cache.findAll({ predicate: ({ queryKey }) => !PUBLIC_DATA.has(queryKey[0]) })) {
      // Removed alone, a query would leave its data on the screens that show it.
      query.reset();
      cache.remove(query);
    }
  });
}
