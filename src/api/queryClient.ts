import { MutationCache, notifyManager, QueryClient } from '@tanstack/react-query';
import { isAxiosError } from 'axios';
import { DEFAULT_NETWORK_ERROR_PARAM, dialogHost } from '@/core/dialog';
import { errorReply, isTimeout } from './envelopes';
import { PUBLIC_DATA } from './publicData';

/** Another try helps when the connection broke or the server stumbled, not when it refused or took too long. */
function isWorthRepeating(error: unknown) {
  const reply = errorReply(error);
  return reply ? reply.status >= 500 : isAxiosError(error) && !isTimeout(error);
}

declare module '@tanstack/react-query' {
  interface Register {
    /** `hasOwnAnswer`: the failure is told by whoever wrote, or concerns nobody. */
    mutationMeta: { hasOwnAnswer?: boolean };
  }
}

/** A write that fails is never silent: this answers wherever nothing else does. */
const mutationCache = new MutationCache({
  onError: (_error, _variables, _result, { meta }) => {
    if (!meta?.hasOwnAnswer) dialogHost.open(DEFAULT_NETWORK_ERROR_PARAM);
  },
});

/** The app's one cache of server data. Data count as stale at once; networkMode "always" asks even without a signal. */
export const queryClient = new QueryClient({
  mutationCache,
  defaultOptions: {
    queries: {
      networkMode: 'always',
      refetchOnWindowFocus: false,
      refetchOnReconnect: false,
      retry: (failures, error) => failures < 3 && isWorthRepeating(error),
    },
    mutations: { networkMode: 'always', retry: false },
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
