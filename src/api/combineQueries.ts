/**
 * A value from the server, as `useQuery` returns it: `data` is undefined while it loads and after it has failed.
 */
export type QueryState<Data> = { data: Data | undefined; isLoadingError: boolean; refetch: () => unknown };

type DataOf<Reads> = {
  [Name in keyof Reads]: Reads[Name] extends QueryState<infer Data> ? Exclude<Data, undefined> : never;
};

/**
 * Combines queries whose values are only useful together: there is `data` when all have data, and an error when one
 * without data has failed. `refetch` loads only the queries without data.
 */
export function combineQueries<Reads extends Record<string, QueryState<unknown>>>(
  reads: Reads,
): QueryState<DataOf<Reads>> {
  const missing = Object.values(reads).filter(({ data }) => data === undefined);
  const known = () => Object.fromEntries(Object.entries(reads).map(([name, { data }]) => [name, data]));
  return {
    data: missing.length === 0 ? (known() as DataOf<Reads>) : undefined,
    isLoadingError: missing.some(({ isLoadingError }) => isLoadingError),
    refetch: () => Promise.all(missing.map(({ refetch }) => refetch())),
  };
}
