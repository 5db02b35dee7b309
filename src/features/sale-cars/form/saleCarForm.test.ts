import type { SaleCarInfo } from '../routes';
import { formatAmount, INITIAL_FORM, isFormComplete, type SaleCarForm, saleCarRequest } from './saleCarForm';
import {
  IMMEDIATELY_BUY_METHOD_LIST,
  IMMEDIATELY_EMPLOYMENT_LIST,
  IMMEDIATELY_INSURANCE_AGE_LIST,
  INSTALLMENT_PERIOD_LIST,
} from './terms';

const carOf = (sale_type: SaleCarInfo['sale_type'], sale_price = 45_675_000) =>
  ({ sale_car_id: 7, sale_type, sale_car_price_response_dto: { sale_price, monthly_price: 1 } }) as SaleCarInfo;
const buyer = { accountId: 5, userName: '김민준', phoneNumber: '010-1234-5678' };
const [employment] = IMMEDIATELY_EMPLOYMENT_LIST;
const [installment, payInFull] = IMMEDIATELY_BUY_METHOD_LIST;
const formWithEmployment: SaleCarForm = { ...INITIAL_FORM, employment };

test('a request for a lease or rental needs the driver’s age and is sent as "LEASE_RENT"', () => {
  expect(isFormComplete(formWithEmployment, carOf('RENT'))).toBe(false);
  const completeForm = { ...formWithEmployment, insuranceAge: IMMEDIATELY_INSURANCE_AGE_LIST[1] };
  expect(isFormComplete(completeForm, carOf('RENT'))).toBe(true);
  expect(saleCarRequest(completeForm, carOf('RENT'), buyer)).toEqual({
    consulting_type: 'SALE_CAR',
    account_id: 5,
    name: '김민준',
    phone: '010-1234-5678',
    sale_car_id: 7,
    employment_type: '개인',
    payment_type: 'LEASE_RENT',
    warranty_condition: 'ADVANCE_PAYMENT',
    warranty_percent: '30',
    contract_period: '48',
    annual_mileage: '2만 km',
    insurance_age: '만 26세 이상',
  });
});

test.each([
  ['', false],
  ['4,568', true],
  ['4,569', false],
])(
  'for a car of 45,675,000 won, which is rounded to 4,568만원, instalments of "%s"만원 are accepted: %s',
  (installmentOriginalPrice, isAccepted) => {
    const installmentMonth = INSTALLMENT_PERIOD_LIST[5];
    const form = { ...formWithEmployment, buyMethod: installment, installmentMonth, installmentOriginalPrice };
    expect(isFormComplete(form, carOf('INSTALLMENT_PAY_IN_FULL'))).toBe(isAccepted);
    if (isAccepted) {
      expect(saleCarRequest(form, carOf('INSTALLMENT_PAY_IN_FULL'), buyer)).toMatchObject({
        payment_type: 'INSTALLMENT',
        installment_original_price: 45_680_000,
        installment_period: '120',
      });
    }
  },
);

test('for a car whose price is only named at the consultation, instalments have no limit', () => {
  const installmentMonth = INSTALLMENT_PERIOD_LIST[5];
  const form = { ...formWithEmployment, buyMethod: installment, installmentMonth, installmentOriginalPrice: '3,000' };
  const car = { ...carOf('INSTALLMENT_PAY_IN_FULL'), sale_car_price_response_dto: undefined };
  expect(isFormComplete(form, car)).toBe(true);
});

// The amount, in 만원, is the part of the price that is paid by card: the car costs 4,568.
test.each([
  ['never touched', {}, true, {}],
  ['without an amount', { isCashback: true }, true, { is_cashback: true, card_payment_price: 0 }],
  ['for a card payment above the price', { isCashback: true, cashbackPrice: '9,999' }, false, undefined],
  ['turned off again', { isCashback: false, cashbackPrice: '9,999' }, true, { is_cashback: false }],
])('cashback %s', (_, cashback, isAccepted, expectedFields) => {
  const form = { ...formWithEmployment, ...cashback, buyMethod: payInFull };
  const car = carOf('INSTALLMENT_PAY_IN_FULL');
  expect(isFormComplete(form, car)).toBe(isAccepted);
  if (!expectedFields) return;
  const { payment_type, ...body } = saleCarRequest(form, car, buyer);
  const { is_cashback, card_payment_price } = body as Record<string, unknown>;
  expect(payment_type).toBe('PAY_IN_FULL');
  expect({ is_cashback, card_payment_price }).toEqual(expectedFields);
});

test.each([
  ['0012', '12'],
  ['12345', '12,345'],
  ['', ''],
])('the typed amount "%s" shows as "%s"', (typedText, shownText) => {
  expect(formatAmount(typedText)).toBe(shownText);
});
