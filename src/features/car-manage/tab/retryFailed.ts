type Query = { isLoadingError: boolean; refetch: () => unknown };

/** Asks again for what could not be had; nothing where all is well. */
export function retryFailed(...queries: Query[]) {
  const failed = queries.filter(({ isLoadingError }) => isLoadingError);
  return failed.length > 0 ? () => Promise.all(failed.map(({ refetch }) => refetch())) : undefined;
}
