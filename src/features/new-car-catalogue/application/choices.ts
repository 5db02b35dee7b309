import type { InstantDeliveryConsultingBody } from '@/api/queries/instantDelivery.types';

type Key<Field extends keyof InstantDeliveryConsultingBody> = NonNullable<InstantDeliveryConsultingBody[Field]> &
  string;

const CONTRACT_TYPE: Record<Key<'paymentType'>, string> = {
  INSTALLMENT_ONE_TIME: '할부/일시불',
  LEASE_RENT: '장기렌트/리스',
};
const EMPLOYMENT_TYPE: Record<Key<'employmentType'>, string> = {
  INDIVIDUAL: '개인',
  INDIVIDUAL_BUSINESS: '개인사업자',
  CORPORATION: '법인사업자',
  OTHER: '기타',
};
const INSURANCE_AGE: Record<Key<'insuranceAge'>, string> = {
  OVER_TWENTY_ONE: '만 21세 이상',
  OVER_TWENTY_SIX: '만 26세 이상',
};

const rowsOf = <Id extends string>(table: Record<Id, string>) =>
  (Object.keys(table) as Id[]).map((id) => ({ id, text: table[id] }));

export const CONTRACT_TYPE_LIST = rowsOf(CONTRACT_TYPE);
export const EMPLOYMENT_TYPE_LIST = rowsOf(EMPLOYMENT_TYPE);
export const INSURANCE_AGE_LIST = rowsOf(INSURANCE_AGE);
