import type { ReactNode } from 'react';
import { LoadError } from './LoadError';
import { Loading } from './Loading';

type Props<Data> = {
  /** The result of `useQuery`, or of `combineQueries`. */
  query: { data: Data | undefined; isLoadingError: boolean; refetch: () => unknown };
  /** What the error message says is missing, with its particle: `errorSubject="정비 항목을"`. */
  errorSubject?: string;
  children: (data: Data) => ReactNode;
};

/**
 * Draws a query's data. Shows a spinner until they have loaded, and a message with "다시 시도" when that fails. After a
 * failed refresh the old data stay.
 */
export function QueryView<Data>({ query, errorSubject, children }: Props<Data>) {
  if (query.data !== undefined) return children(query.data);
  return query.isLoadingError ? <LoadError errorSubject={errorSubject} onRetry={query.refetch} /> : <Loading />;
}
