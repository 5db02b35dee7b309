import { queryOptions } from '@tanstack/react-query';
import { platformBaseUrl } from '../clients';
import { queryKeyRegistry } from '../queryKeys';
import { sum } from '../rest/shapes';
import { readBody } from '../rest/wire';

export const matchingApi = {
  getSuggestionCount: () => readBody(platformBaseUrl.get('/v1/matching/suggestion/count'), { payload: { total: sum } }),
};

/** The number of quotes that dealers have given to all users. */
export const matchingQueryOption = {
  getSuggestionCount: () =>
    queryOptions({
      queryKey: [queryKeyRegistry.matchingQuery.getSuggestionCount],
      queryFn: () => matchingApi.getSuggestionCount(),
    }),
};
