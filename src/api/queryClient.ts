import { type FetchQueryOptions, notifyManager, type Query, QueryClient, type QueryKey } from '@tanstack/react-query';
import { isAxiosError } from 'axios';
import { type AcceptedWrite, readAnswer, rememberWrite } from './answers';
import { errorReply, isTimeout } from './envelopes';
import { PUBLIC_DATA } from './queryKeys';

/**
 * A retry makes sense after a broken connection or a server error (5xx), but not after a refusal (4xx) or a timeout.
 */
function shouldRetry(error: unknown) {
  const reply = errorReply(error);
  return reply ? reply.status >= 500 : isAxiosError(error) && !isTimeout(error);
}

/** For a query's `retry` option. */
export const retryUpTo = (maxRetries: number) => (failureCount: number, error: Error) =>
  failureCount < maxRetries && shouldRetry(error);

/** The app's only cache of server data. With `networkMode: 'always'` queries load even if the phone seems offline. */
export const queryClient = new QueryClient({
  defaultOptions: {
    queries: {
      networkMode: 'always',
      refetchOnWindowFocus: false,
      refetchOnReconnect: false,
      retry: retryUpTo(3),
      persister: readAnswer,
    },
  },
});

/** Puts what the server has accepted into the cache, and into the answers of the next seconds, which may be older. */
export function acceptWrite(write: AcceptedWrite) {
  rememberWrite(write);
  for (const { filters, change } of write.dataChanges ?? [])
    queryClient.setQueriesData(filters, (data: unknown) => (data === undefined ? undefined : change(data)));
}

/**
 * For data that a call or a tap needs: returns the cached ones if they are up to date, else loads them again. If that
 * fails, the old ones still serve. Rejects only when there are none. The library's `fetchQuery` would reject each time:
 * after a failed reload, data count as outdated.
 */
export async function loadOrKeep<Data, Key extends QueryKey>(query: FetchQueryOptions<Data, Error, Data, Key>) {
  const getCached = () => queryClient.getQueryData<Data>(query.queryKey);
  // Who has old data need not wait for the last of three retries.
  const retry = getCached() === undefined ? undefined : { retry: retryUpTo(1) };
  try {
    return await queryClient.fetchQuery({ staleTime: Number.POSITIVE_INFINITY, ...query, ...retry });
  } catch (error) {
    // After a sign-out there are none.
    const cached = getCached();
    if (cached === undefined) throw error;
    return cached;
  }
}

/**
 * For a write that sends a whole record and changes only part of it: the record as the server has it now, with what it has
 * accepted in the last seconds. `queryKey`: the one under which screens read it.
 */
export const readStored = <Data>(queryKey: QueryKey, load: () => Promise<Data>) =>
  queryClient.fetchQuery({ queryKey: [...queryKey, 'stored'], queryFn: load, retry: false, gcTime: 0 });

/** Loads a query again; of a paged list, only the page that was requested last. A failure is in the query's state. */
export const refetchQuery = (query: Query) =>
  query.fetch(undefined, { meta: query.state.fetchMeta ?? undefined }).catch(() => {});

/** Cancels a running request and loads the query again. Code that waits for the cancelled request gets the new data. */
export function restartQuery(query: Query) {
  void query.cancel({ silent: true });
  void refetchQuery(query);
}

const isAccountData = ({ queryKey }: Query) => !PUBLIC_DATA.has(queryKey[0]);

/** For sign-in: the open screens have loaded without the account, for example cars without their bookmarks. */
export const reloadAccountData = () => queryClient.invalidateQueries({ predicate: isAccountData });

/** For sign-out: cancels running queries, clears shown data and removes everything of the account. */
export function forgetAccountData() {
  const cache = queryClient.getQueryCache();
  notifyManager.batch(() => {
    for (const query of cache.findAll({ predicate: isAccountData })) {
      // A query that is only removed would leave its data on the screens that show it.
      query.reset();
      cache.remove(query);
    }
  });
}
