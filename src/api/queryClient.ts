import { notifyManager, type Query, QueryClient } from '@tanstack/react-query';
import { isAxiosError } from 'axios';
import { errorReply, isTimeout } from './envelopes';
import { PUBLIC_DATA } from './queryKeys';

/** Whether to try again: yes after a broken connection or a server's error, no after a refusal or a time-out. */
function isWorthRepeating(error: unknown) {
  const reply = errorReply(error);
  return reply ? reply.status >= 500 : isAxiosError(error) && !isTimeout(error);
}

/** For a query's `retry`: the number of further tries. */
export const retryUpTo = (tries: number) => (failures: number, error: Error) =>
  failures < tries && isWorthRepeating(error);

/** The app's one cache of server data. Data are stale at once. "always": loads also while the phone seems offline. */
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

/** Loads a query again; of a paged list, only the page that was asked for last. A failure shows in the query's state. */
export const refetchQuery = (query: Query) =>
  query.fetch(undefined, { meta: query.state.fetchMeta ?? undefined }).catch(() => {});

/** As `repeat`, but a running load does not count any more: code that waits for its answer gets the new one. */
export function restartQuery(query: Query) {
  void query.cancel({ silent: true });
  void refetchQuery(query);
}

/** For sign-out: cancels running queries, clears shown data and removes everything of the account. */
export function forgetAccountData() {
  const cache = queryClient.getQueryCache();
  notifyManager.batch(() => {
    for (const query of cache.findAll({ predicate: ({ queryKey }) => !PUBLIC_DATA.has(queryKey[0]) })) {
      // A query that is only removed would leave its data on the screens that show it.
      query.reset();
      cache.remove(query);
    }
  });
}
