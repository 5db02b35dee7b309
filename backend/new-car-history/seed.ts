import type { ConsultingStatus, NewCarConsultingRequest, NewCarMatchingRequest } from '@/api/rest/newCar.types';
import { accountIds, type SeedOptions } from '../worlds';
import { type Review, reviewsOfOthers } from './dealers';

type Car = { gradeId: number; colour: string };

/** A request to all dealers of a brand for quotes. */
export type QuoteRequest = Car & {
  accountId: number;
  id: number;
  at: Date;
  cancelledAt?: Date;
  isRetried?: true;
  /** The interior colour. Only the consultations about the quotes return it. */
  innerColour?: string;
} & Pick<
    NewCarMatchingRequest,
    | 'matching_status'
    | 'payment_type'
    | 'installment_period'
    | 'installment_original_price'
    | 'hope_acceptance_region'
    | 'interest_services'
    | 'add_request'
    | 'name'
    | 'phone'
  >;

/** A dealer's answer to a quote request. */
export type Quote = {
  id: number;
  requestId: number;
  dealerId: number;
  /** In won. */
  discount: number;
  /** The price of the options that the dealer adds, in won. */
  optionsPrice: number;
  message: string;
  at: Date;
  isRead: boolean;
  /** The day of delivery; missing when the car can be delivered at once. */
  deliveryDate?: string;
  consulting?: ConsultingStatus;
};

export type Consultation = Car & { accountId: number; id: number; at: Date; quoteId?: number } & Pick<
    NewCarConsultingRequest,
    'consulting_type' | 'consulting_status' | 'payment_type'
  > &
  Partial<Omit<NewCarConsultingRequest, 'consulting_request_id'>>;

const HOUR = 60 * 60 * 1000;
const DAY = 24 * HOUR;

const requests = (ago: (time: number) => Date): QuoteRequest[] =>
  [
    {
      id: 7105,
      gradeId: 670_202,
      colour: '미드나잇 블랙',
      at: ago(5 * HOUR),
      matching_status: 'REQUEST' as const,
      payment_type: 'INSTALLMENT' as const,
      installment_period: 36,
      installment_original_price: 15_000_000,
      hope_acceptance_region: '서울특별시 마포구',
      interest_services: ['1개월 이내'],
      add_request: '흰색도 괜찮아요. 블랙박스는 직접 달게요.',
    },
    {
      id: 7104,
      gradeId: 680_201,
      colour: '크리스탈 화이트',
      at: ago(12 * DAY),
      matching_status: 'COMPLETE' as const,
      payment_type: 'PAY_IN_FULL' as const,
      hope_acceptance_region: '서울특별시 마포구',
      interest_services: ['1개월 초과 6개월 이내'],
    },
    {
      id: 7103,
      gradeId: 710_401,
      colour: '어반 그레이',
      at: ago(9 * DAY),
      cancelledAt: ago(8 * DAY),
      matching_status: 'CANCEL' as const,
      payment_type: 'INSTALLMENT' as const,
      installment_period: 48,
      installment_original_price: 13_140_000,
      hope_acceptance_region: '경기도 고양시 덕양구',
      interest_services: ['6개월 초과'],
    },
    {
      id: 7102,
      gradeId: 1_200_101,
      colour: '문라이트 실버',
      at: ago(40 * DAY),
      cancelledAt: ago(38 * DAY),
      matching_status: 'CANCEL' as const,
      payment_type: 'PAY_IN_FULL' as const,
      hope_acceptance_region: '서울특별시 마포구',
      interest_services: ['1개월 이내'],
    },
    {
      id: 7101,
      gradeId: 310_201,
      colour: '오션 블루',
      at: ago(95 * DAY),
      matching_status: 'EXPIRED' as const,
      payment_type: 'PAY_IN_FULL' as const,
      hope_acceptance_region: '세종특별자치시',
      interest_services: ['1개월 이내'],
    },
  ].map((request) => ({ accountId: accountIds.minjun, ...request }));

const LONG_MESSAGE =
  '안녕하세요! 신청하신 모델은 이번 달 프로모션 대상이라 할인 폭이 가장 큰 시기입니다. 전면 썬팅, 2채널 블랙박스, 유리막 코팅은 기본으로 해 드리고, 마포구까지 탁송도 무료로 도와드릴게요. 편한 시간에 상담 신청해 주세요.';

const quotes = (ago: (time: number) => Date): Quote[] => {
  const noExtras = { optionsPrice: 0, message: '' };
  return [
    { ...noExtras, id: 5107, requestId: 7105, dealerId: 6002, discount: 6_200_000, at: ago(HOUR / 2), isRead: false },
    {
      id: 5106,
      requestId: 7105,
      dealerId: 6001,
      discount: 7_500_000,
      optionsPrice: 1_200_000,
      message: LONG_MESSAGE,
      at: ago(2 * HOUR),
      isRead: false,
    },
    {
      ...noExtras,
      id: 5105,
      requestId: 7105,
      dealerId: 6003,
      discount: 5_000_000,
      message: '원하시는 색상은 두 달쯤 기다리셔야 해요.',
      at: ago(3 * HOUR),
      isRead: true,
      deliveryDate: ago(-60 * DAY).toISOString(),
    },
    {
      ...noExtras,
      id: 5104,
      requestId: 7104,
      dealerId: 6004,
      discount: 8_900_000,
      optionsPrice: 1_850_000,
      message: '재고 차량이라 이번 주에 받으실 수 있어요.',
      at: ago(11 * DAY),
      isRead: true,
      consulting: 'CONSULTING',
    },
    { ...noExtras, id: 5103, requestId: 7104, dealerId: 6005, discount: 8_100_000, at: ago(11.5 * DAY), isRead: true },
  ];
};

const consultations = (ago: (time: number) => Date): Consultation[] => {
  const buyer = { accountId: accountIds.minjun, name: '김민준', phone: '010-2345-6789' };
  const purchaseAnswers = { hope_acceptance_region: '서울특별시 마포구', interest_services: ['1개월 이내'] };
  return [
    {
      ...buyer,
      ...purchaseAnswers,
      id: 7206,
      gradeId: 50_702,
      colour: '크리스탈 화이트',
      at: ago(2 * DAY),
      consulting_type: 'MATCHING_DOMESTIC',
      consulting_status: 'CONSULTING_RECEIPT',
      payment_type: 'INSTALLMENT',
      // The service may have the months under the second name only.
      contract_period: 0,
      installment_period: 60,
      inner_color_name: '브라운',
      options: ['드라이브 어시스트 패키지', '내비게이션 패키지', '빌트인 캠'],
      warranty_percent: 20,
      warranty_price: 8_294_000,
      add_request: '카시트 두 개를 놓을 수 있는지 궁금해요.',
    },
    {
      ...buyer,
      ...purchaseAnswers,
      id: 7205,
      gradeId: 680_201,
      colour: '크리스탈 화이트',
      at: ago(10 * DAY),
      quoteId: 5104,
      consulting_type: 'MATCHING',
      consulting_status: 'CONSULTING',
      payment_type: 'PAY_IN_FULL',
    },
    {
      ...buyer,
      ...purchaseAnswers,
      id: 7204,
      gradeId: 670_101,
      colour: '어반 그레이',
      at: ago(33 * DAY),
      consulting_type: 'MATCHING_IMPORT',
      consulting_status: 'COMPLETE',
      payment_type: 'LEASE',
      contract_period: 48,
      dealer_id: 6001,
      employment_type: '개인사업자',
      // A number; requests for cars in stock have a text.
      insurance_age: 26,
      consulting_method: 'MESSAGE',
    },
    {
      ...buyer,
      id: 7203,
      gradeId: 20_901,
      colour: '문라이트 실버',
      at: ago(52 * DAY),
      consulting_type: 'SALE_CAR',
      consulting_status: 'COMPLETE',
      payment_type: 'LEASE_RENT',
      contract_period: 48,
      sale_price: 34_100_000,
      monthly_price: 523_000,
      discount_percent: 4,
      options: ['파노라마 선루프'],
      employment_type: '개인',
      insurance_age: '만 26세 이상',
      warranty_condition: 'DEPOSIT',
      warranty_percent: 30,
      annual_mileage: '2만 km',
    },
    {
      ...buyer,
      ...purchaseAnswers,
      id: 7202,
      gradeId: 20_801,
      colour: '미드나잇 블랙',
      at: ago(80 * DAY),
      consulting_type: 'MATCHING_DOMESTIC',
      consulting_status: 'COMPLETE',
      payment_type: 'RENT',
      contract_period: 36,
      dealer_id: 6006,
      employment_type: '개인',
      insurance_age: 26,
      consulting_method: 'PHONE',
    },
  ];
};

/** The history of 김민준: quote requests, consultations and two reviews. */
export const seedNewCarHistory = (start: SeedOptions) => {
  const ago = (time: number) => new Date(start.now.getTime() - time);
  const author = { accountId: accountIds.minjun, writer: '김민준' };
  const reviews: Review[] = [
    {
      ...author,
      id: 4202,
      dealerId: 0,
      consultationId: 7203,
      score: 4,
      text: '일주일 만에 차를 받았어요. 상담도 친절했습니다.',
      at: ago(2 * DAY),
      status: 'WAITING',
    },
    {
      ...author,
      id: 4201,
      dealerId: 6006,
      consultationId: 7202,
      score: 5,
      text: '',
      at: ago(70 * DAY),
      status: 'PUBLISH',
    },
    ...reviewsOfOthers(start),
  ];
  return { requests: requests(ago), quotes: quotes(ago), consultations: consultations(ago), reviews };
};
