import { useQuery } from '@tanstack/react-query';
import { kavrinApi } from '@/api/kavrinApi';
import { queryKeyRegistry } from '@/api/queryKeys';
import type { MyCar, SponsoredInsurancePolicy } from '@/api/rest/driver.types';
import type { LabelledValue } from '../InfoBox';

const coverageOf = (policy: SponsoredInsurancePolicy) =>
  ([1, 2, 3, 4, 5, 6, 7, 8, 9] as const)
    .map((lineNumber) => policy[`dambo${lineNumber}`]?.trim())
    .filter(Boolean)
    .join('\n');

/** The policy's coverage as rows. The reply is a list of one policy, or empty: the values are then blank. */
const rowsOf = ([policy = {}]: SponsoredInsurancePolicy[]): LabelledValue[] => [
  { label: '보험계약자', value: policy.insurance_subscriber?.trimEnd() },
  { label: '운전자 범위', value: policy.restrict_special?.trimEnd() },
  // "연력" is the service's own spelling.
  { label: '운전자 연력', value: policy.age_special?.trimEnd() },
  { label: '보장내역', value: coverageOf(policy) },
];

/**
 * The coverage of a car's policy. The insurer is part of the key: after a change of insurer, the old one's coverage
 * must not show under the new name.
 */
export const useInsuranceCoverage = ({ vehicleId, insuranceCompanyId }: Partial<MyCar> = {}) =>
  useQuery({
    queryKey: [queryKeyRegistry.MY_SPONSORED_INSURANCE_INFO, vehicleId, insuranceCompanyId],
    queryFn: () => kavrinApi.driver.getSponsoredInsurance(vehicleId as number),
    enabled: vehicleId !== undefined,
    select: rowsOf,
  });
