import { queryOptions } from '@tanstack/react-query';
import { platformBaseUrl } from '../clients';
import type { ApiPayloadEnvelope } from '../envelopes';
import { queryKeyRegistry } from '../queryKeys';
import { body } from '../rest/wire';

export const matchingApi = {
  getSuggestionCount: () =>
    body<ApiPayloadEnvelope<{ total: number }>>(platformBaseUrl.get('/v1/matching/suggestion/count')),
};

/** How many quotes dealers have given so far, to everybody. */
export const matchingQueryOption = {
  getSuggestionCount: () =>
    queryOptions({
      queryKey: [queryKeyRegistry.matchingQuery.getSuggestionCount],
      queryFn: () => matchingApi.getSuggestionCount(),
    }),
};
