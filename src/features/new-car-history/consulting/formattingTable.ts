import { consultingMethodEnum, paymentTypeNameEnum, warrantyNameEnum } from '@/api/rest/newCar';
import type { NewCarConsultingRequest } from '@/api/rest/newCar.types';
import { isPaidByMonth } from '@/core/constants/newCar';
import { addCommas } from '@/core/format';
import { EMPLOYMENT_TYPE_LIST, INSURANCE_AGE_LIST } from '@/features/new-car-catalogue/shared';
import type { NewCarInfoTableRow } from '../car/NewCarInfoTable';

const NONE = '-';
const getTableValue = (value?: string | number | null) => (value ? String(value) : NONE);
const withUnit = (value: string | number | null | undefined, unit: string) => (value ? `${value}${unit}` : NONE);

function advanceOf({ warranty_percent: percent, warranty_price: price }: NewCarConsultingRequest, grey: string) {
  // 0 is the user's choice of 0%, except beside an amount that the user has typed.
  if (percent === 0 && !price) return [{ text: '0%' }];
  return [
    { text: percent ? `${percent}%` : '직접입력' },
    { text: price ? `${addCommas(price)}원` : NONE, color: grey },
  ];
}

/** "만 26세" from a number. The text of a choice, "만 26세 이상", stays as it is. */
const ageText = (age?: string | number | null) =>
  typeof age === 'string' && age.startsWith('만') ? age : `만 ${withUnit(age, '세')}`;

/** The text of a choice that may come as its id; other values stay as they are. */
const textOfChoice = <Value>(choices: readonly { id: string; text: string }[], value: Value) =>
  choices.find(({ id }) => id === value)?.text ?? value;

type Rows = NewCarInfoTableRow[];

/** The rows that depend on the kind of consultation and of payment; undefined for an unknown kind. */
function typeRows(request: NewCarConsultingRequest, grey: string): Rows | undefined {
  const employmentType = textOfChoice(EMPLOYMENT_TYPE_LIST, request.employment_type);
  const employment = { title: '재직구분', desc: [{ text: getTableValue(employmentType) }] };
  const insuranceAge = textOfChoice(INSURANCE_AGE_LIST, request.insurance_age);
  const acceptance = {
    title: '인수정보',
    desc: [
      { text: getTableValue(request.hope_acceptance_region) },
      ...(request.hope_acceptance_type ? [{ text: request.hope_acceptance_type, color: grey }] : []),
    ],
  };
  const isByMonth = isPaidByMonth(request.payment_type);
  const isPurchase = ['INSTALLMENT', 'PAY_IN_FULL', 'INSTALLMENT_ONE_TIME'].includes(request.payment_type);
  if (request.consulting_type === 'SALE_CAR') {
    if (isPurchase) return [employment];
    if (!isByMonth) return undefined;
    const { warranty_condition: condition, warranty_percent } = request;
    return [
      employment,
      {
        title: '보증조건',
        desc: [
          { text: condition ? warrantyNameEnum[condition] : NONE },
          { text: typeof warranty_percent === 'number' ? `${warranty_percent}%` : NONE, color: grey },
        ],
      },
      { title: '계약기간', desc: [{ text: withUnit(request.contract_period, '개월') }] },
      { title: '보험연령', desc: [{ text: getTableValue(insuranceAge) }] },
      { title: '연간 주행거리', desc: [{ text: getTableValue(request.annual_mileage) }] },
    ];
  }
  if (request.payment_type === 'PAY_IN_FULL') return [acceptance];
  if (request.payment_type === 'INSTALLMENT') {
    return [{ title: '선납금', desc: advanceOf(request, grey) }, acceptance];
  }
  if (request.payment_type !== 'LEASE' && request.payment_type !== 'RENT') return undefined;
  const { consulting_method: method } = request;
  return [
    employment,
    { title: '보험연령', desc: [{ text: ageText(insuranceAge) }] },
    { title: '상담방식', desc: [{ text: method ? consultingMethodEnum[method] : NONE }] },
  ];
}

/** The rows of the user's application. */
export function formattingTable(request: NewCarConsultingRequest, grey: string): Rows {
  const rows = typeRows(request, grey);
  if (!rows) return [];
  const { payment_type, contract_period, installment_period, matching_request_response_dto, interest_services } =
    request;
  const months = contract_period || installment_period || matching_request_response_dto?.installment_period || NONE;
  const method = paymentTypeNameEnum[payment_type];
  const hasMonths = payment_type !== 'PAY_IN_FULL' && payment_type !== 'INSTALLMENT_ONE_TIME';
  return [
    { title: '고객정보', desc: [{ text: request.name }, { text: request.phone, color: grey }] },
    { title: '구매방식', desc: [{ text: hasMonths ? `${method} (${months}개월)` : method }] },
    ...rows,
    { title: '희망 구매 시점', desc: interest_services?.map((text) => ({ text })) },
    { title: '추가 문의사항', desc: [{ text: request.add_request || undefined }] },
  ];
}
