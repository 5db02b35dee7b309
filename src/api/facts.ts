import { partialMatchKey, type Query, type QueryKey } from '@tanstack/react-query';
import { queryClient } from './queryClient';
import { queryKeyRegistry as keys } from './queryKeys';

type Standing = {
  /** First parts of the query keys whose data depend on the fact. */
  on: readonly string[];
  /**
   * The keys among them that begin again after a write which moves rows: rows in pages, sums of all rows, and rows with
   * figures that the server works out.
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

/** The facts that the server knows and a write or message may change, each with the queries that depend on it. */
const table = {
  // An entry may hold an odometer reading and repairs, and the server works out from both what is due.
  expense: { on: [...spending, ...readings, ...maintenance], lists: entries },
  reading: { on: [...readings, ...maintenance, ...spending], lists: [keys.DRIVING_LOG] },
  maintenanceItem: { on: [...maintenance, ...spending], lists: [keys.INSPECTION_LIST] },
  car: { on: [keys.MY_CAR_LIST] },
  connectedCar: { on: [keys.MY_CAR_LIST, keys.CONNECTED_CUMULATIVE_MILEAGE] },
  policy: {
    on: [
      keys.MY_CAR_LIST,
      keys.RENEW_INSURANCE_INFO,
      keys.MY_SPONSORED_INSURANCE_INFO,
      keys.MY_SPONSORED_INSURANCE_EMERGENCY_HICAR_CNT,
    ],
  },
  renewal: { on: [keys.RENEW_INSURANCE_INFO] },
  dispatch: { on: [keys.MY_SPONSORED_INSURANCE_EMERGENCY_HICAR_CNT, keys.MY_SPONSORED_INSURANCE_EMERGENCY_INFO] },
  profile: { on: [keys.USER_PROFILE] },
  notificationSetting: { on: [keys.USER_NOTIFICATION_SETTING, keys.USER_PROFILE] },
  autoEntrySetting: { on: [keys.USER_SETTING] },
  cardConsent: { on: [keys.USER_AGREEMENT_LIST] },
  notice: { on: [keys.PUSH_NOTIFICATIONS, keys.PUSH_NOTIFICATION_UNREAD_COUNT] },
  card: { on: [keys.PAYMENT_CARD_LIST, keys.CREDIT_CARD_LIST] },
  coupon: { on: [keys.COUPON_LIST] },
  point: { on: [keys.CURRENT_POINT, keys.POINT_ACCUMULATE_LIST, keys.DISAPPEAR_SCHEDULED_POINT] },
  chauffeurAccount: { on: [keys.DRIVING_AGENT_AUTH_DATA, keys.USER_PROFILE] },
  call: { on: [keys.DRIVING_AGENT_CALL_STATUS] },
  ride: {
    on: [
      keys.DRIVING_AGENT_USAGE,
      keys.DRIVING_AGENT_USAGE_DETAIL,
      keys.RECENT_CALL_LOCATION_LIST,
      keys.PAYMENT_HISTORIES,
    ],
  },
  // A place marked in the searches is a favourite too.
  place: { on: [keys.DRIVING_AGENT_FAVORITE_PLACE, keys.DRIVING_AGENT_RECENT_SEARCH_KEYWORD] },
  likedPlace: {
    on: [
      keys.GAS_STATION_LIST,
      keys.CAR_SERVICE_SHOP_LIST,
      keys.GAS_STATION_LIKE_LIST,
      keys.CAR_SERVICE_SHOP_LIKE_LIST,
    ],
  },
  bookmark: {
    on: [
      keys.bookmark.getBookmarkList,
      keys.bookmark.getBookmarkStatus,
      keys.curation.getCurationList,
      keys.curation.getCurationDetail,
    ],
  },
  quoteRequest: {
    on: [keys.NEW_CAR_MATCHING_REQUEST_LIST, keys.NEW_CAR_MATCHING_REQUEST_DETAIL, ...quotes, purchaseNews],
  },
  consultation: { on: [...consultations, ...quotes, purchaseNews] },
  review: { on: [keys.CONSULTING_REVIEW_LIST, ...consultations, keys.NEW_CAR_DEALER_INFO] },
  fuelPrice: { on: [keys.GAS_AVERAGE_PRICE] },
  damageEstimate: { on: [keys.VEHICLE_INSPECTION_HISTORIES], lists: [keys.VEHICLE_INSPECTION_HISTORIES] },
} satisfies Record<string, Standing>;

export type Fact = keyof typeof table;

type How = {
  /** A row has been added, removed or moved: paged lists begin again with their first page. */
  movesRows?: boolean;
  /** The query key of a deleted record, which is not asked for again. */
  gone?: QueryKey;
};

/** The library lets a first load run on, whose answer may be older than the change: it is asked for anew. */
function renewFirstLoads(predicate: (query: Query) => boolean) {
  for (const query of queryClient.getQueryCache().findAll({ predicate, fetchStatus: 'fetching' })) {
    if (query.state.data !== undefined) continue;
    // Who waits for the old answer gets the new one.
    void query.cancel({ silent: true });
    query.fetch().catch(() => {});
  }
}

/** Loads the shown queries of these facts again. The others load when they are next shown. */
export function changed(facts: readonly Fact[], { movesRows, gone }: How = {}) {
  const standing: Standing[] = facts.map((fact) => table[fact]);
  const lists = new Set(movesRows ? standing.flatMap((one) => one.lists ?? []) : []);
  const others = new Set(standing.flatMap(({ on }) => on).filter((name) => !lists.has(name)));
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
