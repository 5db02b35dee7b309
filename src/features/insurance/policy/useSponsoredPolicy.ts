import { useQuery } from '@tanstack/react-query';
import { kavrinApi } from '@/api/kavrinApi';
import { queryKeyRegistry } from '@/api/queryKeys';
import type { SponsoredInsurancePolicy } from '@/api/rest/driver.types';
import type { Labelled } from '../InfoBox';

const coverageOf = (policy: SponsoredInsurancePolicy) =>
  ([1, 2, 3, 4, 5, 6, 7, 8, 9] as const)
    .map((line) => policy[`dambo${line}`]?.trim())
    .filter(Boolean)
    .join('\n');

/** The insurer's own record of a car's policy. */
export function useSponsoredPolicy(vehicleId?: number) {
  const query = useQuery({
    queryKey: [queryKeyRegistry.MY_SPONSORED_INSURANCE_INFO, vehicleId],
    queryFn: () => kavrinApi.driver.getSponsoredInsurance(vehicleId as number),
    enabled: vehicleId !== undefined,
  });
  const policy = query.data?.[0] ?? {};
  const insuranceCoverage: Labelled[] = [
    { label: '보험계약자', value: policy.insurance_subscriber?.trimEnd() ?? '' },
    { label: '운전자 범위', value: policy.restrict_special?.trimEnd() ?? '' },
    { label: '운전자 연력', value: policy.age_special?.trimEnd() ?? '' },
    { label: '보장내역', value: coverageOf(policy) },
  ];
  return { ...query, insuranceCoverage };
}
