import { useQuery } from '@tanstack/react-query';
import { kavrinApi } from '@/api/kavrinApi';
import { CACHE_ONLY_OPTION, queryKeyRegistry } from '@/api/queryKeys';

/** Every insurer, for cars and for choosing one. */
export function useInsuranceCompanyInfo() {
  const { data: insuranceCompanyList } = useQuery({
    queryKey: [queryKeyRegistry.INSURANCE_COMPANIES],
    queryFn: kavrinApi.driver.getInsuranceCompanies,
    ...CACHE_ONLY_OPTION,
  });
  return { insuranceCompanyList };
}
