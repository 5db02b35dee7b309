import { partialMatchKey, type Query, type QueryKey } from '@tanstack/react-query';
import { queryClient } from './queryClient';
import { queryKeyRegistry as keys } from './queryKeys';

type Dependents = {
  /** First parts of the query keys whose data depend on the fact. */
  queries: readonly string[];
  /**
   * Those of the `queries` that start again, without their old data, after a write that adds, removes or moves rows:
   * lists in pages, sums of all rows, and rows with figures that the server calculates.
   */
  lists?: readonly string[];
};

const readings = [keys.DRIVING_LOG, keys.DRIVING_LOG_DETAIL, keys.DRIVING_LOG_COUNT, keys.VERIFY_DRIVING_LOG];
const maintenance = [keys.INSPECTION_LIST, keys.INSPECTION_DETAIL];
const entries = [keys.EXPENDITURE_LOG_LIST, keys.EXPENDITURE_LOG_TOTAL_AMOUNT];
const spending = [
  ...entries,
  keys.EXPENDITURE_LOG_DETAIL,
  keys.EXPENDITURE_LOG_MONTHLY_STATISTICS,
  keys.EXPENDITURE_LOG_BEST_STATISTICS,
  keys.EXPENDITURE_LOG_AUTO_REGISTER_COUNT,
];
const consultations = [keys.NEW_CAR_CONSULTING_REQUEST_LIST, keys.NEW_CAR_CONSULTING_REQUEST_DETAIL];
const quotes = [keys.NEW_CAR_MATCHING_SUGGESTION_LIST, keys.NEW_CAR_SUGGESTION_DETAIL];
const purchaseNews = keys.carPurchase.getNewNotification;

/** A fact is something on the server that a write or a message may change. Each has the queries that depend on it. */
const table = {
  // An entry may hold an odometer reading and repairs, and the server works out from both what is due.
  expense: { queries: [...spending, ...readings, ...maintenance], lists: entries },
  reading: { queries: [...readings, ...maintenance, ...spending], lists: [keys.DRIVING_LOG] },
  // With an item the server deletes its expenses, and their odometer readings.
  maintenanceItem: { queries: [...maintenance, ...spending, ...readings], lists: [keys.INSPECTION_LIST] },
  car: { queries: [keys.MY_CAR_LIST] },
  connectedCar: { queries: [keys.MY_CAR_LIST, keys.CONNECTED_CUMULATIVE_MILEAGE] },
  policy: {
    queries: [
      keys.MY_CAR_LIST,
      keys.RENEW_INSURANCE_INFO,
      keys.MY_SPONSORED_INSURANCE_INFO,
      keys.MY_SPONSORED_INSURANCE_EMERGENCY_HICAR_CNT,
    ],
  },
  renewal: { queries: [keys.RENEW_INSURANCE_INFO] },
  dispatch: { queries: [keys.MY_SPONSORED_INSURANCE_EMERGENCY_HICAR_CNT, keys.MY_SPONSORED_INSURANCE_EMERGENCY_INFO] },
  profile: { queries: [keys.USER_PROFILE] },
  notificationSetting: { queries: [keys.USER_NOTIFICATION_SETTING, keys.USER_PROFILE] },
  autoEntrySetting: { queries: [keys.USER_SETTING] },
  cardConsent: { queries: [keys.USER_AGREEMENT_LIST] },
  notice: { queries: [keys.PUSH_NOTIFICATIONS, keys.PUSH_NOTIFICATION_UNREAD_COUNT] },
  card: { queries: [keys.PAYMENT_CARD_LIST, keys.CREDIT_CARD_LIST] },
  coupon: { queries: [keys.COUPON_LIST] },
  point: { queries: [keys.CURRENT_POINT, keys.POINT_ACCUMULATE_LIST, keys.DISAPPEAR_SCHEDULED_POINT] },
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
  // A place marked in the searches is a favourite too.
  place: { queries: [keys.DRIVING_AGENT_FAVORITE_PLACE, keys.DRIVING_AGENT_RECENT_SEARCH_KEYWORD] },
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
  },
  consultation: { queries: [...consultations, ...quotes, purchaseNews] },
  review: { queries: [keys.CONSULTING_REVIEW_LIST, ...consultations, keys.NEW_CAR_DEALER_INFO] },
  fuelPrice: { queries: [keys.GAS_AVERAGE_PRICE] },
  damageEstimate: { queries: [keys.VEHICLE_INSPECTION_HISTORIES], lists: [keys.VEHICLE_INSPECTION_HISTORIES] },
} satisfies Record<string, Dependents>;

export type Fact = keyof typeof table;

type Options = {
  /** A row has been added, removed or moved: paged lists start again with their first page. */
  movesRows?: boolean;
  /** The query key of a deleted record, which is not asked for again. */
  gone?: QueryKey;
};

/**
 * Starts the running loads of queries without data again: `invalidateQueries` lets these go on, although their answers
 * may be older than the change.
 */
function renewFirstLoads(predicate: (query: Query) => boolean) {
  for (const query of queryClient.getQueryCache().findAll({ predicate, fetchStatus: 'fetching' })) {
    if (query.state.data !== undefined) continue;
    // Code that waits for the old answer gets the new one.
    void query.cancel({ silent: true });
    query.fetch().catch(() => {});
  }
}

/** Loads the shown queries that depend on these facts again. The others load when they are next shown. */
export function changed(facts: readonly Fact[], { movesRows, gone }: Options = {}) {
  const dependents: Dependents[] = facts.map((fact) => table[fact]);
  const lists = new Set(movesRows ? dependents.flatMap((one) => one.lists ?? []) : []);
  const others = new Set(dependents.flatMap(({ queries }) => queries).filter((name) => !lists.has(name)));
  const isIn = (keysOfFact: Set<string>) => (query: Query) => keysOfFact.has(query.queryKey[0] as string);
  const isGone = ({ queryKey }: Query) => !!gone && partialMatchKey(queryKey, gone);
  void queryClient.resetQueries({ predicate: isIn(lists) });
  void queryClient.invalidateQueries({
    predicate: (query) => isIn(others)(query) && isGone(query),
    refetchType: 'none',
  });
  const predicate = (query: Query) => isIn(others)(query) && !isGone(query);
  renewFirstLoads(predicate);
  return queryClient.invalidateQueries({ predicate });
}
