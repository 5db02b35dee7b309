import { hashKey, type InfiniteData, type QueryKey, useInfiniteQuery } from '@tanstack/react-query';
import { useEffect } from 'react';
import type { ApiPayloadEnvelope, BarePage, PayloadPage } from './envelopes';
import { queryClient } from './queryClient';

type PayloadReply<Row> = ApiPayloadEnvelope<PayloadPage<Row> & { total_pages?: number }>;
type PageReply<Row> = PayloadReply<Row> | ApiPayloadEnvelope<Row[]> | BarePage<Row>;

function rowsOf<Row>(reply: PageReply<Row>) {
  if ('data' in reply) return reply.data;
  return Array.isArray(reply.payload) ? reply.payload : reply.payload.content;
}

/** Whether there is a further page. If the reply does not tell, an empty page is the last one. */
function hasNext<Row>(reply: PageReply<Row>, loaded: number) {
  if ('page' in reply) return reply.page.hasNext;
  const total = 'payload' in reply && 'total_pages' in reply.payload ? reply.payload.total_pages : undefined;
  return total === undefined ? rowsOf(reply).length > 0 : total > loaded;
}

type Loaded<Row> = InfiniteData<PageReply<Row>, number>;
const joined = <Row>({ pages }: Loaded<Row>) => pages.flatMap(rowsOf);

type PagedQuery<Row> = {
  queryKey: QueryKey;
  /**
   * The order of the rows, where the user can choose it. While another order loads, the rows stay and show that they
   * wait.
   */
  order?: string;
  load: (page: number) => Promise<PageReply<Row>>;
  /** The number of the server's first page. */
  firstPage?: 0 | 1;
  enabled?: boolean;
  /** Milliseconds after which a shown list loads again. */
  refetchInterval?: number;
  /** Milliseconds for which a closed list is kept. */
  gcTime?: number;
};

const isSameKey = (one: QueryKey, other: QueryKey) => hashKey(one) === hashKey(other);

/**
 * A list that comes page by page, for `PagedList`. Rows of the last filter, car or category never show while the new
 * rows load. A closed list keeps only its first page: otherwise, when it is opened again, it would load all pages that
 * the user had scrolled to.
 */
export function usePages<Row>({ queryKey, order, load, firstPage = 0, ...options }: PagedQuery<Row>) {
  const list = useInfiniteQuery({
    queryKey: order === undefined ? queryKey : [...queryKey, order],
    queryFn: ({ pageParam, signal }) => {
      // The library stops asking for further pages of a cancelled query, as after a sign-out, only if the signal is read.
      if (signal.aborted) throw signal.reason;
      return load(pageParam);
    },
    initialPageParam: firstPage as number,
    getNextPageParam: (last, pages) => (hasNext(last, pages.length) ? firstPage + pages.length : undefined),
    placeholderData: (shown, before) =>
      order !== undefined && before && isSameKey(before.queryKey.slice(0, -1), queryKey) ? shown : undefined,
    select: joined<Row>,
    ...options,
  });
  const [name] = queryKey;
  // This clean-up runs after the query's own, when the list already counts as "inactive".
  useEffect(() => () => changePages(name, (pages) => pages.slice(0, 1), 'inactive'), [name]);
  return { ...list, rows: list.data };
}

type Pages<Row> = PageReply<Row>[];
/** Data under the same name may also be single records and short lists, without pages. */
type Kept<Row> = Partial<Loaded<Row>> | undefined;

function changePages<Row>(name: unknown, change: (pages: Pages<Row>) => Pages<Row>, type?: 'inactive') {
  queryClient.setQueriesData<Kept<Row>>({ queryKey: [name], type }, (kept) => {
    if (!kept?.pages) return kept;
    const pages = change(kept.pages);
    return { pages, pageParams: kept.pageParams?.slice(0, pages.length) };
  });
}

/**
 * A row of a cached list, so that its detail shows at once. `queryKey` is the beginning of the lists' keys, with the
 * row's owner where it has one: `[name, { vehicleId }]`.
 */
export const findCachedRow = <Row>(queryKey: QueryKey, isIt: (row: Row) => boolean) =>
  queryClient
    .getQueriesData<Kept<Row>>({ queryKey })
    .flatMap(([, kept]) => (Array.isArray(kept) ? (kept as Row[]) : (kept?.pages?.flatMap(rowsOf) ?? [])))
    .find(isIt);

/** Changes rows of cached lists at once: a long list needs time to load again, page by page. */
export const updateCachedRows = <Row>(name: string, change: (row: Row) => Row[]) =>
  changePages<Row>(
    name,
    (pages) =>
      pages.map((reply) => {
        const rows = rowsOf(reply).flatMap(change);
        if ('data' in reply) return { ...reply, data: rows };
        return { ...reply, payload: Array.isArray(reply.payload) ? rows : { ...reply.payload, content: rows } };
      }) as Pages<Row>,
  );
