import type { InputFeedback } from '@/design-system/FieldFeedback';

/** A choice. Its text is shown, and in some fields also sent. */
export type Row<Id extends string = string> = { id: Id; text: string };

export const IMMEDIATELY_EMPLOYMENT_LIST: readonly Row[] = [
  { id: 'personal', text: '개인' },
  { id: 'sole proprietorship', text: '개인사업자' },
  { id: 'corporate business', text: '법인사업자' },
  { id: 'etc', text: '기타' },
];

export const IMMEDIATELY_DEPOSIT_PERCENT_LIST: readonly Row[] = ['0', '10', '20', '30'].map((id) => ({
  id,
  text: `${id}%`,
}));

const periodRow = (id: string) => ({ id, text: `${id}개월` });
export const CONTRACT_PERIOD_LIST: readonly Row[] = ['12', '24', '36', '48', '60'].map(periodRow);
export const INSTALLMENT_PERIOD_LIST: readonly Row[] = [...CONTRACT_PERIOD_LIST, periodRow('120')];

export const IMMEDIATELY_INSURANCE_AGE_LIST: readonly Row[] = [
  { id: '21', text: '만 21세 이상' },
  { id: '26', text: '만 26세 이상' },
];

export const ANNUAL_MILAGE_LIST: readonly Row[] = [
  { id: '1', text: '1만 km' },
  { id: '2', text: '2만 km' },
  { id: '3', text: '3만 km 이상' },
];

export type WarrantyId = 'DEPOSIT' | 'ADVANCE_PAYMENT';
export const LEASE_RENT_PAY_METHOD_LIST: readonly Row<WarrantyId>[] = [
  { id: 'DEPOSIT', text: '보증금' },
  { id: 'ADVANCE_PAYMENT', text: '선납금' },
];

export type BuyMethodId = 'INSTALLMENT' | 'PAY_IN_FULL';
export const IMMEDIATELY_BUY_METHOD_LIST: readonly Row<BuyMethodId>[] = [
  { id: 'INSTALLMENT', text: '할부' },
  { id: 'PAY_IN_FULL', text: '일시불' },
];

/** The words that analytics events use for the ways of paying. */
export const immediatelyCarMixpanelPayMethodEnum: Record<WarrantyId | BuyMethodId, string> = {
  DEPOSIT: 'deposit',
  ADVANCE_PAYMENT: 'downPayment',
  PAY_IN_FULL: 'fullPayment',
  INSTALLMENT: 'installment',
};

export const IMMEDIATELY_PRICE_FEEDBACK = {
  CASHBACK_OVER_LIMIT: { type: 'error', text: '카드 결제금액은 차량금액을 넘을 수 없습니다' },
  CASHBACK_DEFAULT: { type: 'info', text: '카드 결제금액에 따라 캐시백 금액이 달라질 수 있습니다' },
  INSTALLMENT_DEFAULT: { type: 'info', text: '할부조건에 따라 할인금액이 달라질 수 있습니다' },
  INSTALLMENT_OVER_LIMIT: { type: 'error', text: '할부원금은 예상 차량금액을 넘을 수 없습니다' },
} as const satisfies Record<string, InputFeedback>;
