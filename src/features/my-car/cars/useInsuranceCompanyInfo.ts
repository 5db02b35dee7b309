import { useQuery } from '@tanstack/react-query';
import { insurersQuery } from '@/api/queries/insurers';

/** Every insurer, for cars and for choosing one. */
export function useInsuranceCompanyInfo() {
  const { data: insuranceCompanyList, isLoadingError, refetch } = useQuery(insurersQuery);
  return { insuranceCompanyList, retryInsurers: isLoadingError ? refetch : undefined };
}
