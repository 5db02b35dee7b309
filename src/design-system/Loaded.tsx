import type { ReactNode } from 'react';
import { Loading } from './Loading';
import { NotLoaded } from './NotLoaded';

type Props<Data> = {
  /** Whatever `useQuery` returns. */
  query: { data: Data | undefined; isLoadingError: boolean; refetch: () => unknown };
  /** What is missing when it fails, with its particle: "정비 항목을". */
  what?: string;
  children: (data: Data) => ReactNode;
};

/**
 * A value of the server: a spinner while it is on its way, another try when it has failed, then its content. After a
 * failed refresh the old data stay.
 */
export function Loaded<Data>({ query, what, children }: Props<Data>) {
  if (query.data !== undefined) return children(query.data);
  return query.isLoadingError ? <NotLoaded what={what} onRetry={query.refetch} /> : <Loading />;
}
