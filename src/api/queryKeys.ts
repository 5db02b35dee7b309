import { accountKeys } from './keys/account';
import { carManageKeys } from './keys/car-manage';
import { chauffeurKeys } from './keys/chauffeur';
import { contentsKeys } from './keys/contents';
import { damageEstimateKeys } from './keys/damage-estimate';
import { expenditureKeys } from './keys/expenditure';
import { insuranceKeys } from './keys/insurance';
import { menuKeys } from './keys/menu';
import { myCarKeys } from './keys/my-car';
import { nearbyKeys } from './keys/nearby';
import { newCarCatalogueKeys } from './keys/new-car-catalogue';
import { newCarHistoryKeys } from './keys/new-car-history';
import { newCarRequestKeys } from './keys/new-car-request';
import { paymentKeys } from './keys/payment';
import { saleCarKeys } from './keys/sale-cars';

/** The names of data that are the same for all users. */
const publicKeys = {
  ...accountKeys.public,
  ...carManageKeys.public,
  ...chauffeurKeys.public,
  ...contentsKeys.public,
  ...damageEstimateKeys.public,
  ...expenditureKeys.public,
  ...menuKeys.public,
  ...saleCarKeys.public,
  ...insuranceKeys.public,
  ...myCarKeys.public,
  ...nearbyKeys.public,
  ...newCarCatalogueKeys.public,
  ...newCarHistoryKeys.public,
  ...newCarRequestKeys.public,
  ...paymentKeys.public,
};

/**
 * The names of cached server data; each feature has its file in `keys/`. A query key is a list that begins with one of
 * these names, followed by the parameters of the request: `[queryKeyRegistry.COUPON_LIST, accountId]`.
 */
export const queryKeyRegistry = {
  ...publicKeys,
  ...accountKeys.personal,
  ...carManageKeys.personal,
  ...chauffeurKeys.personal,
  ...contentsKeys.personal,
  ...damageEstimateKeys.personal,
  ...expenditureKeys.personal,
  ...menuKeys.personal,
  ...saleCarKeys.personal,
  ...insuranceKeys.personal,
  ...myCarKeys.personal,
  ...nearbyKeys.personal,
  ...newCarCatalogueKeys.personal,
  ...newCarHistoryKeys.personal,
  ...newCarRequestKeys.personal,
  ...paymentKeys.personal,
};

/**
 * The names of the data that stay in the cache after a sign-out. When in doubt, list a name under `personal`: that
 * costs one more request, while personal data under `public` would be shown to the next user.
 */
export const PUBLIC_DATA: ReadonlySet<unknown> = new Set(
  Object.values(publicKeys).flatMap((key) => (typeof key === 'string' ? key : Object.values(key))),
);

/** For data that change only through the app itself while it runs: loaded once, and again only after such a change. */
export const CACHE_ONLY_OPTION = { staleTime: Number.POSITIVE_INFINITY, gcTime: Number.POSITIVE_INFINITY } as const;
