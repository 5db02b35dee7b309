type Query = { isLoadingError: boolean; refetch: () => unknown };

/** A function that loads the failed queries again; `undefined` when none has failed. */
export function retryFailed(...queries: Query[]) {
  const failed = queries.filter(({ isLoadingError }) => isLoadingError);
  return failed.length > 0 ? () => Promise.all(failed.map(({ refetch }) => refetch())) : undefined;
}
