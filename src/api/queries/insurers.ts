import { queryOptions } from '@tanstack/react-query';
import { settings } from '@/core/settings';
import { CACHE_ONLY_OPTION, queryKeyRegistry } from '../queryKeys';
import { driver } from '../rest/driver';
import type { InsuranceCompany } from '../rest/driver.types';

/** All insurers, loaded once. */
export const insurersQuery = queryOptions({
  queryKey: [queryKeyRegistry.INSURANCE_COMPANIES],
  queryFn: driver.getInsuranceCompanies,
  ...CACHE_ONLY_OPTION,
});

export const insurerLogo = ({ logoCopy }: InsuranceCompany) =>
  logoCopy ? settings.KAVRIN_ASSETS_URL + logoCopy : undefined;
