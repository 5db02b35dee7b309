import type { InfiniteData, QueryClient, QueryFilters } from '@tanstack/react-query';
import type { ApiPayloadEnvelope } from '@/api/envelopes';
import { queryKeyRegistry } from '@/api/queryKeys';
import type { DrivingLogEntry, DrivingLogPage } from './drivingLogApi';

export type DrivingLogPages = InfiniteData<ApiPayloadEnvelope<DrivingLogPage>, number>;
/** The tab's newest reading is kept under the same name, without pages. */
type Kept = Partial<DrivingLogPages>;

const log = { queryKey: [queryKeyRegistry.DRIVING_LOG] };

/** A record as a list shows it. */
export function listedEntry(client: QueryClient, drivingLogId: number) {
  const pages = client.getQueriesData<Kept>(log).flatMap(([, kept]) => kept?.pages ?? []);
  return pages.flatMap(({ payload }) => payload.content).find(({ id }) => id === drivingLogId);
}

type Pages = DrivingLogPages['pages'];

function changePages(client: QueryClient, change: (pages: Pages) => Pages, logs: QueryFilters = log) {
  client.setQueriesData<Kept>(logs, (kept) => {
    if (!kept?.pages) return kept;
    const pages = change(kept.pages);
    return { pages, pageParams: kept.pageParams?.slice(0, pages.length) };
  });
}

/**
 * A changed record shows at once: a long log takes its time to load again, for it asks for one page after the other.
 */
export const changeEntry = (client: QueryClient, id: number, change: (entry: DrivingLogEntry) => DrivingLogEntry[]) =>
  changePages(client, (pages) =>
    pages.map((page) => ({
      ...page,
      payload: {
        ...page.payload,
        content: page.payload.content.flatMap((entry) => (entry.id === id ? change(entry) : [entry])),
      },
    })),
  );

/** For closed logs: opened again, they would load every page anew that has ever been scrolled to. */
export const keepFirstPages = (client: QueryClient) =>
  changePages(client, (pages) => pages.slice(0, 1), { ...log, type: 'inactive' });
