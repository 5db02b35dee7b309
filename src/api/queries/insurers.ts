import { queryOptions } from '@tanstack/react-query';
import { CACHE_ONLY_OPTION, queryKeyRegistry } from '../queryKeys';
import { driver } from '../rest/driver';

/** All insurers, loaded once. */
export const insurersQuery = queryOptions({
  queryKey: [queryKeyRegistry.INSURANCE_COMPANIES],
  queryFn: driver.getInsuranceCompanies,
  ...CACHE_ONLY_OPTION,
});
