import { useQuery } from '@tanstack/react-query';
import { insurersQuery } from '@/api/queries/insurers';

/** The list of all insurers; `retryInsurers` only if it could not be loaded. */
export function useInsuranceCompanyInfo() {
  const { data: insuranceCompanyList, isLoadingError, refetch } = useQuery(insurersQuery);
  return { insuranceCompanyList, retryInsurers: isLoadingError ? refetch : undefined };
}
