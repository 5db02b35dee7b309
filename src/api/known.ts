/**
 * A value from the server, as `useQuery` returns it: `data` is undefined while it loads and after it has failed.
 */
export type Read<Data> = { data: Data | undefined; isLoadingError: boolean; refetch: () => unknown };

type DataOf<Reads> = { [Name in keyof Reads]: Reads[Name] extends Read<infer Data> ? Exclude<Data, undefined> : never };

/**
 * Several values that are only useful together, as one: known when all are known, failed when a missing one has failed.
 * `refetch` loads only the missing ones.
 */
export function together<Reads extends Record<string, Read<unknown>>>(reads: Reads): Read<DataOf<Reads>> {
  const missing = Object.values(reads).filter(({ data }) => data === undefined);
  const known = () => Object.fromEntries(Object.entries(reads).map(([name, { data }]) => [name, data]));
  return {
    data: missing.length === 0 ? (known() as DataOf<Reads>) : undefined,
    isLoadingError: missing.some(({ isLoadingError }) => isLoadingError),
    refetch: () => Promise.all(missing.map(({ refetch }) => refetch())),
  };
}
