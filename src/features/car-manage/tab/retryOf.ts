type Query = { isLoadingError: boolean; refetch: () => unknown };

/** A function that loads the failed queries again; `undefined` when none has failed. */
export function retryOf(...queries: Query[]) {
  const failedQueries = queries.filter(({ isLoadingError }) => isLoadingError);
  return failedQueries.length > 0 ? () => Promise.all(failedQueries.map(({ refetch }) => refetch())) : undefined;
}
