import type { SaleCarConsultingBody } from '@/api/rest/newCar.types';
import { isPaidByMonth } from '@/core/constants/newCar';
import { addCommas, formatMillions, formatMillionsToOriginal, removeCommas } from '@/core/format';
import type { SaleCarInfo } from '../routes';
import {
  ANNUAL_MILAGE_LIST,
  type BuyMethodId,
  CONTRACT_PERIOD_LIST,
  IMMEDIATELY_DEPOSIT_PERCENT_LIST,
  LEASE_RENT_PAY_METHOD_LIST,
  type Row,
  type WarrantyId,
} from './terms';

/** What the user has chosen and typed. Fields that the car's way of paying does not need keep their first value. */
export type SaleCarForm = {
  employment?: Row;
  warranty?: Row<WarrantyId>;
  deposit?: Row;
  contractPeriod?: Row;
  insuranceAge?: Row;
  annualMilage?: Row;
  buyMethod?: Row<BuyMethodId>;
  installmentMonth?: Row;
  /** The part of the price that is paid by instalments: in 만원 with commas, or empty. */
  installmentOriginalPrice: string;
  /** Whether the user wants the cashback for a payment by card. Missing until the first touch of the choice. */
  isCashback?: boolean;
  /** The part of the price that is paid by card, not the cashback itself: in 만원 with commas, or empty. */
  cashbackPrice: string;
};

const rowOf = <Choice extends Row>(list: readonly Choice[], rowId: string) => list.find(({ id }) => id === rowId);

/** The form when it opens. The terms of a lease or rental are those behind the monthly payment that the list of cars shows. */
export const INITIAL_FORM: SaleCarForm = {
  warranty: rowOf(LEASE_RENT_PAY_METHOD_LIST, 'ADVANCE_PAYMENT'),
  deposit: rowOf(IMMEDIATELY_DEPOSIT_PERCENT_LIST, '30'),
  contractPeriod: rowOf(CONTRACT_PERIOD_LIST, '48'),
  annualMilage: rowOf(ANNUAL_MILAGE_LIST, '2'),
  installmentOriginalPrice: '',
  cashbackPrice: '',
};

/** Formats what the user types as an amount: "0012a" becomes "12", "12345" becomes "12,345". */
export const formatAmount = (text: string) => (/\d/.test(text) ? addCommas(removeCommas(text.replace(/\D/g, ''))) : '');

/**
 * The car's price in 만원 with commas. It is the limit for instalments and card payments. Empty if the price is only named
 * at the consultation: then there is no limit.
 */
export function priceAmountOf(car: SaleCarInfo) {
  const price = car.sale_car_price_response_dto?.sale_price;
  return price ? formatMillions(price) : '';
}
export function isOverPrice(amount: string, car: SaleCarInfo) {
  const limit = priceAmountOf(car);
  return limit !== '' && removeCommas(amount) > removeCommas(limit);
}

export function isFormComplete(form: SaleCarForm, car: SaleCarInfo) {
  if (!form.employment) return false;
  if (isPaidByMonth(car.sale_type)) {
    return !!(form.contractPeriod && form.insuranceAge && form.annualMilage && form.warranty && form.deposit);
  }
  if (form.buyMethod?.id === 'INSTALLMENT') {
    const { installmentMonth, installmentOriginalPrice: amount } = form;
    return !!installmentMonth && amount !== '' && !isOverPrice(amount, car);
  }
  // The amount of a card payment may be left empty, that of instalments may not.
  return !!form.buyMethod && !(form.isCashback && isOverPrice(form.cashbackPrice, car));
}

type Buyer = { accountId: number; userName: string; phoneNumber: string };

/** The request's body; the form must be complete. */
export function saleCarRequest(form: SaleCarForm, car: SaleCarInfo, buyer: Buyer): SaleCarConsultingBody {
  const common = {
    consulting_type: 'SALE_CAR',
    account_id: buyer.accountId,
    name: buyer.userName,
    phone: buyer.phoneNumber,
    sale_car_id: car.sale_car_id,
    employment_type: form.employment?.text ?? '',
  } as const;
  if (isPaidByMonth(car.sale_type)) {
    return {
      ...common,
      payment_type: 'LEASE_RENT',
      warranty_condition: form.warranty?.id ?? 'ADVANCE_PAYMENT',
      warranty_percent: form.deposit?.id ?? '',
      contract_period: form.contractPeriod?.id ?? '',
      annual_mileage: form.annualMilage?.text ?? '',
      insurance_age: form.insuranceAge?.text ?? '',
    };
  }
  if (form.buyMethod?.id === 'INSTALLMENT') {
    return {
      ...common,
      payment_type: 'INSTALLMENT',
      installment_original_price: formatMillionsToOriginal(form.installmentOriginalPrice),
      installment_period: form.installmentMonth?.id ?? '',
    };
  }
  return {
    ...common,
    payment_type: 'PAY_IN_FULL',
    ...(form.isCashback !== undefined && { is_cashback: form.isCashback }),
    ...(form.isCashback && { card_payment_price: formatMillionsToOriginal(form.cashbackPrice) }),
  };
}
