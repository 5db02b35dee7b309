import type { ConsultingMethod } from '@/api/rest/newCar.types';
import type { AcceptanceRegion } from '../region/location';

export const PAYMENT_TYPE_BUTTON_LIST = [
  { id: 'INSTALLMENT', text: '할부' },
  { id: 'PAY_IN_FULL', text: '일시불' },
  { id: 'LEASE', text: '리스' },
  { id: 'RENT', text: '렌트' },
] as const;
export type PaymentTypeId = (typeof PAYMENT_TYPE_BUTTON_LIST)[number]['id'];

type Choice = { id: string; text: string };

/** The answers for one payment type. */
export type PaymentForm = {
  contractPeriod?: Choice;
  /** The advance payment: a share of the price, or `DIRECT_INPUT`. */
  warrantyPercent?: Choice;
  /** The typed advance payment in 만원. */
  warrantyPrice?: number;
  hopeAcceptanceRegion?: AcceptanceRegion;
  employmentType?: Choice;
  insuranceAge?: string;
  consultingMethod?: ConsultingMethod;
};

const LEASE_RENT = ['contractPeriod', 'employmentType', 'insuranceAge', 'consultingMethod'] as const;
export const PAYMENT_FORM_REQUIRED_KEYS: Record<PaymentTypeId, readonly (keyof PaymentForm)[]> = {
  INSTALLMENT: ['contractPeriod', 'warrantyPercent', 'hopeAcceptanceRegion'],
  PAY_IN_FULL: ['hopeAcceptanceRegion'],
  LEASE: LEASE_RENT,
  RENT: LEASE_RENT,
};

export type PaymentSectionProps = {
  paymentForm: PaymentForm;
  /** In won. */
  expectedCarPrice: number;
  /** Gets the changed fields only. */
  onChangeForm: (change: PaymentForm) => unknown;
};
