import { partialMatchKey, type Query, type QueryKey } from '@tanstack/react-query';
import type { AcceptedWrite } from './answers';
import { acceptWrite, queryClient, restartQuery } from './queryClient';
import { queryKeyRegistry as keys } from './queryKeys';

type TaggedQueries = {
  /** First parts of the query keys whose data depend on the tag. */
  queries: readonly string[];
  /**
   * Those of the `queries` that start again, without their old data, after a write that adds, removes or moves rows:
   * lists in pages, sums of all rows, rows with figures that the server calculates, and lists that would still say
   * "nothing here". Not the data of a form: it would close.
   */
  lists?: readonly string[];
};

const readings = [keys.DRIVING_LOG, keys.DRIVING_LOG_DETAIL, keys.DRIVING_LOG_COUNT, keys.VERIFY_DRIVING_LOG];
const maintenance = [keys.INSPECTION_LIST, keys.INSPECTION_DETAIL];
const entries = [keys.EXPENDITURE_LOG_LIST, keys.EXPENDITURE_LOG_TOTAL_AMOUNT];
const statistics = [keys.EXPENDITURE_LOG_MONTHLY_STATISTICS, keys.EXPENDITURE_LOG_BEST_STATISTICS];
const spending = [...entries, ...statistics, keys.EXPENDITURE_LOG_DETAIL, keys.EXPENDITURE_LOG_AUTO_REGISTER_COUNT];
const cards = [keys.PAYMENT_CARD_LIST, keys.CREDIT_CARD_LIST];
const consultations = [keys.NEW_CAR_CONSULTING_REQUEST_LIST, keys.NEW_CAR_CONSULTING_REQUEST_DETAIL];
const quotes = [keys.NEW_CAR_MATCHING_SUGGESTION_LIST, keys.NEW_CAR_SUGGESTION_DETAIL];
const purchaseNews = keys.carPurchase.getNewNotification;

/**
 * A cache tag names something on the server that a write or a push message may change. Its row lists the queries that
 * depend on it.
 */
const queriesByTag = {
  // An expense may contain an odometer reading and repairs, from which the server calculates what maintenance is due.
  expense: {
    queries: [...spending, ...readings, ...maintenance],
    lists: [...entries, ...statistics, keys.INSPECTION_LIST],
  },
  // For expenses that the user enters by hand: the maintenance item from which the user came must not ask once more for
  // the repair that was just recorded.
  repair: { queries: [keys.INSPECTION_DETAIL], lists: [keys.INSPECTION_DETAIL] },
  reading: { queries: [...readings, ...maintenance, ...spending], lists: [keys.DRIVING_LOG, keys.INSPECTION_LIST] },
  // When an item is deleted, the server also deletes its expenses and their odometer readings.
  maintenanceItem: { queries: [...maintenance, ...spending, ...readings], lists: [keys.INSPECTION_LIST] },
  car: { queries: [keys.MY_CAR_LIST] },
  // For writes that may make another car the main one: `loadMyCars` waits for them.
  mainCar: { queries: [keys.MY_CAR_LIST] },
  connectedCar: { queries: [keys.MY_CAR_LIST, keys.CONNECTED_CUMULATIVE_MILEAGE] },
  policy: {
    queries: [
      keys.MY_CAR_LIST,
      keys.RENEW_INSURANCE_INFO,
      keys.MY_SPONSORED_INSURANCE_INFO,
      keys.MY_SPONSORED_INSURANCE_EMERGENCY_HICAR_CNT,
    ],
  },
  // A renewal whose day has come, as after an expired policy, becomes the car's policy at once.
  renewal: { queries: [keys.RENEW_INSURANCE_INFO, keys.MY_CAR_LIST], lists: [keys.RENEW_INSURANCE_INFO] },
  dispatch: { queries: [keys.MY_SPONSORED_INSURANCE_EMERGENCY_HICAR_CNT, keys.MY_SPONSORED_INSURANCE_EMERGENCY_INFO] },
  profile: { queries: [keys.USER_PROFILE] },
  notificationSetting: { queries: [keys.USER_NOTIFICATION_SETTING, keys.USER_PROFILE] },
  autoEntrySetting: { queries: [keys.USER_SETTING] },
  cardConsent: { queries: [keys.USER_AGREEMENT_LIST], lists: [keys.USER_AGREEMENT_LIST] },
  notice: { queries: [keys.PUSH_NOTIFICATIONS, keys.PUSH_NOTIFICATION_UNREAD_COUNT] },
  card: { queries: cards, lists: cards },
  coupon: { queries: [keys.COUPON_LIST], lists: [keys.COUPON_LIST] },
  point: {
    queries: [keys.CURRENT_POINT, keys.POINT_ACCUMULATE_LIST, keys.DISAPPEAR_SCHEDULED_POINT],
    lists: [keys.CURRENT_POINT],
  },
  chauffeurAccount: { queries: [keys.DRIVING_AGENT_AUTH_DATA, keys.USER_PROFILE] },
  call: { queries: [keys.DRIVING_AGENT_CALL_STATUS] },
  ride: {
    queries: [
      keys.DRIVING_AGENT_USAGE,
      keys.DRIVING_AGENT_USAGE_DETAIL,
      keys.RECENT_CALL_LOCATION_LIST,
      keys.PAYMENT_HISTORIES,
    ],
  },
  // A place that is marked in the list of recent searches is a favourite too.
  place: {
    queries: [keys.DRIVING_AGENT_FAVORITE_PLACE, keys.DRIVING_AGENT_RECENT_SEARCH_KEYWORD],
    lists: [keys.DRIVING_AGENT_FAVORITE_PLACE],
  },
  likedPlace: {
    queries: [
      keys.GAS_STATION_LIST,
      keys.CAR_SERVICE_SHOP_LIST,
      keys.GAS_STATION_LIKE_LIST,
      keys.CAR_SERVICE_SHOP_LIKE_LIST,
    ],
  },
  bookmark: {
    queries: [
      keys.bookmark.getBookmarkList,
      keys.bookmark.getBookmarkStatus,
      keys.curation.getCurationList,
      keys.curation.getCurationDetail,
    ],
  },
  quoteRequest: {
    queries: [keys.NEW_CAR_MATCHING_REQUEST_LIST, keys.NEW_CAR_MATCHING_REQUEST_DETAIL, ...quotes, purchaseNews],
    lists: [keys.NEW_CAR_MATCHING_REQUEST_LIST],
  },
  consultation: {
    queries: [...consultations, ...quotes, purchaseNews],
    lists: [keys.NEW_CAR_CONSULTING_REQUEST_LIST],
  },
  review: {
    queries: [keys.CONSULTING_REVIEW_LIST, ...consultations, keys.NEW_CAR_DEALER_INFO],
    lists: [keys.NEW_CAR_CONSULTING_REQUEST_LIST],
  },
  fuelPrice: { queries: [keys.GAS_AVERAGE_PRICE] },
  damageEstimate: { queries: [keys.VEHICLE_INSPECTION_HISTORIES], lists: [keys.VEHICLE_INSPECTION_HISTORIES] },
  // Banners and special offers, which change every few days.
  offer: {
    queries: [
      keys.BANNERS,
      keys.homeBanner.getBannerList,
      keys.curation.getCurationList,
      keys.applyInstantDelivery.getCarList,
    ],
  },
} satisfies Record<string, TaggedQueries>;

export type CacheTag = keyof typeof queriesByTag;

type Options = {
  /** A row has been added, removed or moved: the `lists` start again without their old data. */
  resetsLists?: boolean;
  /** The first part of the key of a list that keeps its rows nevertheless, until they have loaded again. */
  keptList?: string;
  /** The query key of a deleted record, which must not be loaded again. */
  deletedKey?: QueryKey;
  /** It is unknown whether the server's data have changed: the old data stay until new ones have loaded. */
  isDoubtful?: boolean;
  /** For a write that the server has just accepted, or has made itself. `earlierData`: what `dataOfTags` had before. */
  accepted?: AcceptedWrite;
};

/**
 * The old data of these queries always stay until new ones have loaded: all tabs need the cars and the profile, and the
 * inbox loads again whenever the user returns to the app. Writes update them in the cache, or have `awaitsReload`.
 */
const alwaysKept = new Set<unknown>([keys.MY_CAR_LIST, keys.USER_PROFILE, keys.PUSH_NOTIFICATIONS]);

/** Queries on open screens whose data are older than a change. */
const outdated = new WeakSet<Query>();

/** Removes a query's data: its screens show the loading state, as when they open for the first time. */
function clearData(query: Query) {
  outdated.delete(query);
  query.setState({ data: undefined, dataUpdatedAt: 0, status: 'pending', error: null });
}

const isShown = (query: Query) => query.getObserversCount() > 0;

// An open screen may show old data for a moment. A screen that opens later must not begin with them: it would offer the
// user to do again what is done already.
queryClient.getQueryCache().subscribe((event) => {
  const { type, query } = event;
  if (type === 'observerRemoved' && outdated.has(query) && !isShown(query)) clearData(query);
  if (type === 'updated' && event.action.type === 'success') outdated.delete(query);
});

const rowsOf = (tags: readonly CacheTag[]): TaggedQueries[] => tags.map((tag) => queriesByTag[tag]);
function dependsOn(tags: readonly CacheTag[]) {
  const names = new Set<unknown>(rowsOf(tags).flatMap(({ queries }) => queries));
  return ({ queryKey: [name] }: Pick<Query, 'queryKey'>) => names.has(name);
}

/** The cached data that depend on these tags, by the query's hash: for a write, from before it is sent. */
export const dataOfTags = (tags: readonly CacheTag[]) =>
  new Map<string, unknown>(
    queryClient
      .getQueryCache()
      .findAll({ predicate: dependsOn(tags) })
      .map(({ queryHash, state }) => [queryHash, state.data]),
  );

/** Loads the shown queries that depend on these tags again. The others load when they are next shown. */
export function invalidateTags(tags: readonly CacheTag[], options: Options = {}) {
  const { resetsLists, keptList, deletedKey, isDoubtful, accepted } = options;
  const rows = rowsOf(tags);
  const isDependent = dependsOn(tags);
  const lists = new Set<unknown>(resetsLists ? rows.flatMap((row) => row.lists ?? []) : []);
  lists.delete(keptList);
  const shouldReload = (query: Pick<Query, 'queryKey'>) =>
    isDependent(query) && !(deletedKey && partialMatchKey(query.queryKey, deletedKey));
  if (accepted) acceptWrite({ ...accepted, isDependent: shouldReload });
  for (const query of queryClient.getQueryCache().findAll({ predicate: isDependent })) {
    const [name] = query.queryKey;
    if (isDoubtful || alwaysKept.has(name)) continue;
    if (lists.has(name) || !isShown(query)) clearData(query);
    else outdated.add(query);
  }
  void queryClient.invalidateQueries({ predicate: isDependent, refetchType: 'none' });
  // The library lets a first load go on, although its answer may be older than the change.
  for (const query of queryClient.getQueryCache().findAll({ predicate: shouldReload, fetchStatus: 'fetching' })) {
    if (query.state.data === undefined) restartQuery(query);
  }
  return queryClient.refetchQueries({ predicate: shouldReload, type: 'active' });
}

/** Milliseconds. Figures of nearly the same age belong together. */
const SAME_AGE = 30_000;

/**
 * For a log that has just loaded: it may show what another phone has added. The figures on the screens below that depend on
 * the same tag load again if they are older.
 */
export function reloadOlderFigures(tag: CacheTag) {
  const names = new Set<unknown>(queriesByTag[tag].queries);
  const isOlder = ({ queryKey: [name], state }: Query) =>
    names.has(name) && state.data !== undefined && state.dataUpdatedAt < Date.now() - SAME_AGE;
  void queryClient.refetchQueries({ predicate: isOlder, type: 'active' }, { cancelRefetch: false });
}
