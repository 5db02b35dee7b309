import {
  matchQuery,
  type Query,
  type QueryFilters,
  type QueryPersister,
  replaceEqualDeep,
} from '@tanstack/react-query';
import { sessionChanged } from '@/core/session';

// The service reads from copies that lag behind its writes, and its hosts learn of things at different times: right after a
// write, it may answer with what was there before.

/** `longest`: milliseconds after a write in which an answer may still be older. */
export const lag = { longest: 6000 };

type AcceptedChange = { filters: QueryFilters; change: (data: unknown) => unknown; at: number };
/** What the server has accepted in the last seconds, as changes of cached data, the oldest first. */
let acceptedChanges: AcceptedChange[] = [];

/** What the next seconds' answers to these queries are changed by, if they do not have the change already. */
export function expectChange(filters: QueryFilters, change: (data: unknown) => unknown) {
  const at = Date.now();
  acceptedChanges = [...acceptedChanges.filter((accepted) => at - accepted.at < lag.longest), { filters, change, at }];
}

/** A write whose effect some answers may not show yet. */
type RecentWrite = {
  at: number;
  isDependent: (query: Query) => boolean;
  /** The data from before the write, by the query's hash. */
  earlierData: ReadonlyMap<string, unknown>;
  /** Queries whose last answer may be older than the write; true if it certainly was. */
  doubtfulQueries: Map<Query, boolean>;
  /** Whether an answer has shown the write's effect. */
  isSeen: boolean;
};
const recentWrites = new Set<RecentWrite>();

sessionChanged.on(() => {
  acceptedChanges = [];
  recentWrites.clear();
});

function judge(query: Query, answer: unknown, askedAt: number, isChanged?: boolean) {
  for (const write of recentWrites) {
    if (askedAt - write.at > lag.longest || !write.isDependent(query)) continue;
    const { earlierData, doubtfulQueries } = write;
    const earlier = earlierData.get(query.queryHash);
    const isDoubtful = isChanged ?? (earlier === undefined || replaceEqualDeep(earlier, answer) === earlier);
    if (isDoubtful) doubtfulQueries.set(query, !!isChanged);
    else {
      doubtfulQueries.delete(query);
      write.isSeen = true;
    }
  }
}

/** Each answer passes here before it enters the cache: what the server has accepted is not overwritten by an older one. */
export const readAnswer: QueryPersister = async (load, context, query) => {
  const askedAt = Date.now();
  const answer = await load(context);
  const changes = acceptedChanges.filter(({ filters, at }) => askedAt - at < lag.longest && matchQuery(filters, query));
  let data: unknown = answer;
  for (const { change } of changes) data = replaceEqualDeep(data, change(data));
  judge(query, answer, askedAt, changes.length > 0 ? data !== answer : undefined);
  return data;
};

/** Milliseconds after a write until what it may have changed loads once more. Most copies are up to date by then. */
const SECOND_LOOK = 2000;

/**
 * For a write that the server has accepted: what depends on it, is shown, and may still be older loads once more, and again
 * when the lag must be over if the first time has shown one.
 */
export function lookAgain(isDependent: (query: Query) => boolean, queries: Query[], reload: (query: Query) => unknown) {
  const earlierData = new Map(queries.map(({ queryHash, state }) => [queryHash, state.data]));
  const write: RecentWrite = { at: Date.now(), isDependent, earlierData, doubtfulQueries: new Map(), isSeen: false };
  recentWrites.add(write);
  const look = () => {
    for (const query of write.doubtfulQueries.keys()) if (query.isActive()) reload(query);
  };
  if (SECOND_LOOK < lag.longest) setTimeout(() => recentWrites.has(write) && look(), SECOND_LOOK);
  setTimeout(() => {
    const isLagging = !write.isSeen || [...write.doubtfulQueries.values()].includes(true);
    if (recentWrites.delete(write) && isLagging) look();
  }, lag.longest);
}
