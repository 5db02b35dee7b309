/** A query's state, as `useQuery` returns it: `data` is undefined while it loads and after it has failed. */
export type QueryState<Data> = { data: Data | undefined; isLoadingError: boolean; refetch: () => unknown };

type DataOf<Queries> = {
  [Name in keyof Queries]: Queries[Name] extends QueryState<infer Data> ? Exclude<Data, undefined> : never;
};

/**
 * Combines queries whose data are only useful together: `data` is there when all queries have theirs, and
 * `isLoadingError` is true when a query without data has failed. `refetch` loads only the queries without data.
 */
export function combineQueries<Queries extends Record<string, QueryState<unknown>>>(
  queries: Queries,
): QueryState<DataOf<Queries>> {
  const missingQueries = Object.values(queries).filter(({ data }) => data === undefined);
  const allData = () => Object.fromEntries(Object.entries(queries).map(([name, { data }]) => [name, data]));
  return {
    data: missingQueries.length === 0 ? (allData() as DataOf<Queries>) : undefined,
    isLoadingError: missingQueries.some(({ isLoadingError }) => isLoadingError),
    refetch: () => Promise.all(missingQueries.map(({ refetch }) => refetch())),
  };
}
