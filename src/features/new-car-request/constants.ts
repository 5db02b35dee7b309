import { formatMillions, removeCommas } from '@/core/format';

const months = ['12', '24', '36', '48', '60'].map((id) => ({ id, text: `${id}개월` }));
const toChoices = (texts: string[]) => texts.map((text) => ({ id: text, text }));

/** The choice of a user who types a value. */
export const DIRECT_INPUT = '직접입력';
/** The choice of a user who has not decided on a colour. */
export const UNDECIDED = '미정';

export const NEW_CAR_INTERNAL_COLOR_LIST = [UNDECIDED, '블랙', '브라운', '베이지', '그레이', DIRECT_INPUT];
/** The choices for the advance payment (선납금), which the service calls warranty. */
export const NEW_CAR_WARRANTY_PERCENT_LIST = [
  ...['0', '10', '20', '30', '40'].map((id) => ({ id, text: `${id}%` })),
  { id: DIRECT_INPUT, text: DIRECT_INPUT },
];
export const NEW_CAR_INSTALLMENT_LIST = months;
export const NEW_CAR_CONTRACT_PERIOD_LIST = months;
export const NEW_CAR_EMPLOYMENT_TYPE_LIST = toChoices(['개인', '개인사업자', '법인사업자', '기타']);
export const NEW_CAR_INSURANCE_AGE_LIST = [
  { id: '21', text: '만 21세 이상' },
  { id: '26', text: '만 26세 이상' },
];
export const NEW_CAR_CONSULTING_LIST = [
  { id: 'MESSAGE', text: '문자상담' },
  { id: 'PHONE', text: '전화상담' },
  { id: 'NONE', text: '상관없음' },
] as const;

/** Shown when the server has accepted a request. */
export const SUCCESS_MESSAGES = { matching: '견적 신청이 완료되었습니다', consulting: '상담 신청이 완료되었습니다' };

/** Whether a typed advance payment in 만원 is above the car's price in won, rounded to 만원 as it is shown. */
export const isCustomWarrantyOverLimit = (typedAmount?: number | string, price = 0) =>
  removeCommas(typedAmount ?? '') > removeCommas(formatMillions(price));
