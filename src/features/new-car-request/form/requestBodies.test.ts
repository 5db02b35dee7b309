import type { Routes } from '@/core/navigation';
import { DIRECT_INPUT } from '../constants';
import { NO_OPTION_ITEM } from '../option/optionRules';
import type { PaymentForm, PaymentTypeId } from '../payment/paymentForm';
import { type Answers, isAnswered, paymentTypesOf } from './applyForm';
import { consultingRequestBody, matchingRequestBody } from './requestBodies';

const car = {
  requestType: 'consulting',
  selectedBrand: { brand_id: 5, brand_name: '현대', brand_img_path: '', is_domestic: true },
  selectedModel: { model_id: 505, model_name: '그랜저', model_img_path: '', min_car_price: 0 },
  selectedGrade: { grade_id: 50_501, grade_name: '캘리그래피', year: 2026, price: 34_000_005, fuel_type: '휘발유' },
  selectedExternalColor: { color_id: 7, color_name: '화이트', color_price: 80_000 },
  selectedInternalColor: '',
  selectedOptionList: [{ option_id: 1, option_name: '선루프', option_price: 920_000 }],
} satisfies Routes['NewCarPurchaseInputApplyForm'];
/** The price of the car with its colour and option. */
const PRICE = 35_000_005;
const buyer = { accountId: 1, userName: '정하은', phoneNumber: '01012345678' };

/** The only province without districts. */
const region = { sido: { id: 36, sidoName: '세종특별자치시', sidoCode: '36' } };
const regionWithDistrict = {
  sido: { id: 11, sidoName: '서울특별시', sidoCode: '11' },
  sigungu: { id: 1, sigunguName: '마포구', name: '서울특별시 마포구' },
};
const months = (id: string) => ({ id, text: `${id}개월` });
const percent = (id: string) => ({ id, text: `${id}%` });
const typedAmount = { id: DIRECT_INPUT, text: DIRECT_INPUT };
const lease = {
  contractPeriod: months('36'),
  employmentType: { id: '개인', text: '개인' },
  insuranceAge: '26',
  consultingMethod: 'NONE',
} as const;

const answersFor = (paymentType: PaymentTypeId, form: PaymentForm): Answers => ({
  paymentType,
  // The answers for another payment type stay out of the request.
  paymentForms: { RENT: { contractPeriod: months('12') }, [paymentType]: form },
  questionForm: { hopePurchaseTime: '1개월 이내' },
});
/** The body as the server gets it, without fields that are undefined. */
const asJson = (body: object) => JSON.parse(JSON.stringify(body));

test.each<[string, PaymentTypeId, PaymentForm, consulting: object, matching: object | undefined]>([
  [
    'an advance in percent, rounded down to whole won',
    'INSTALLMENT',
    { contractPeriod: months('36'), warrantyPercent: percent('30'), hopeAcceptanceRegion: region },
    { warranty_price: 10_500_001, warranty_percent: 30, contract_period: 36, hope_acceptance_region: '세종특별자치시' },
    { installment_original_price: 10_500_001, installment_period: 36, hope_acceptance_region: '세종특별자치시' },
  ],
  [
    'a typed advance, which has no percentage',
    'INSTALLMENT',
    // The typed amount is in units of 10,000 won.
    { contractPeriod: months('36'), warrantyPercent: typedAmount, warrantyPrice: 1500, hopeAcceptanceRegion: region },
    { warranty_price: 15_000_000, contract_period: 36, hope_acceptance_region: '세종특별자치시' },
    { installment_original_price: 15_000_000, installment_period: 36, hope_acceptance_region: '세종특별자치시' },
  ],
  [
    'a payment in full',
    'PAY_IN_FULL',
    { hopeAcceptanceRegion: regionWithDistrict },
    { warranty_price: 0, warranty_percent: null, contract_period: null, hope_acceptance_region: '서울특별시 마포구' },
    { installment_original_price: 0, installment_period: null, hope_acceptance_region: '서울특별시 마포구' },
  ],
  [
    'a lease',
    'LEASE',
    lease,
    {
      warranty_price: 0,
      warranty_percent: null,
      contract_period: 36,
      employment_type: '개인',
      insurance_age: '26',
      consulting_method: 'NONE',
    },
    // Dealers send no quotes for leases.
    undefined,
  ],
])('the request says what the user chose: %s', (_, paymentType, form, consulting, matching) => {
  const common = {
    brand_id: 5,
    model_id: 505,
    grade_id: 50_501,
    name: '정하은',
    phone: '01012345678',
    account_id: 1,
    exterior_color_name: '화이트',
    exterior_color_id: 7,
    inner_color_name: '미정',
    interest_service_list: ['1개월 이내'],
    expected_car_price: PRICE,
    payment_type: paymentType,
  };
  const request = { car, buyer, answers: answersFor(paymentType, form) } as const;
  expect(isAnswered(request.answers, PRICE)).toBe(true);
  expect(asJson(consultingRequestBody(request))).toEqual({
    ...common,
    ...consulting,
    option_list: ['선루프'],
    consulting_status: 'CONSULTING_RECEIPT',
  });
  if (matching) {
    expect(asJson(matchingRequestBody(request))).toEqual({ ...common, ...matching, matching_status: 'REQUEST' });
  }
});

test('the request has no id for an undecided colour and no options for an imported car', () => {
  const answers = answersFor('LEASE', lease);
  const importedCar = { ...car, selectedExternalColor: { color_name: '미정' }, selectedOptionList: undefined };
  const body = asJson(consultingRequestBody({ car: importedCar, buyer, answers }));
  expect(body).toMatchObject({ exterior_color_name: '미정', expected_car_price: 34_000_005 });
  expect(body).not.toHaveProperty('exterior_color_id');
  expect(body).not.toHaveProperty('option_list');
});

test('the request says so if the user wants no options', () => {
  const answers = answersFor('LEASE', lease);
  const carWithoutOptions = { ...car, selectedOptionList: [NO_OPTION_ITEM] };
  expect(consultingRequestBody({ car: carWithoutOptions, buyer, answers }).option_list).toEqual(['옵션 없음']);
});

const installment = { contractPeriod: months('36'), warrantyPercent: percent('0'), hopeAcceptanceRegion: region };
test.each<[string, isComplete: boolean, PaymentForm, question?: object]>([
  ['nothing chosen yet', false, {}],
  ['no region', false, { ...installment, hopeAcceptanceRegion: undefined }],
  ['an advance as high as the price', true, { ...installment, warrantyPercent: typedAmount, warrantyPrice: 3500 }],
  ['an advance above the price', false, { ...installment, warrantyPercent: typedAmount, warrantyPrice: 3501 }],
  ['an advance above the price that is not chosen any more', true, { ...installment, warrantyPrice: 3501 }],
  ['a question of 500 letters', true, installment, { addRequest: '가'.repeat(500) }],
  ['a question of 501 letters', false, installment, { addRequest: '가'.repeat(501) }],
  ['no time of purchase', false, installment, { hopePurchaseTime: undefined }],
])('with %s the form counts as complete: %s', (_, isComplete, form, question = {}) => {
  const answers = answersFor('INSTALLMENT', form);
  expect(isAnswered({ ...answers, questionForm: { ...answers.questionForm, ...question } }, PRICE)).toBe(isComplete);
});

test.each([
  ['consulting', undefined, '할부 일시불 리스 렌트'],
  ['consulting', 'buying', '할부 일시불'],
  ['consulting', 'renting', '리스 렌트'],
  ['matching', undefined, '할부 일시불'],
  ['matching', 'renting', '할부 일시불'],
] as const)('a request of type %s with contract type %s offers %s', (requestType, contractType, texts) => {
  expect(
    paymentTypesOf({ requestType, contractType })
      .map(({ text }) => text)
      .join(' '),
  ).toBe(texts);
});
