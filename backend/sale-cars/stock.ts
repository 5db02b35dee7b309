import type { NewCarSaleCar } from '@/api/rest/newCarSaleCar.types';
import { type Grade, gradeOf } from '../new-car-catalogue/catalogue';

type Offer = {
  id: number;
  gradeId: number;
  type: NewCarSaleCar['sale_type'];
  /** In percent of the price. */
  discount: number;
  isPopular?: boolean;
  /** Exterior and interior colour; missing while they are undecided. */
  colours?: [string, string];
  options?: string[];
  /** The monthly payment is told at the consultation. */
  isOnRequest?: boolean;
};

/** Cars in stock; the newest come last. */
const offers: Offer[] = [
  { id: 3001, gradeId: 20_904, type: 'RENT', discount: 4, isPopular: true, colours: ['오션 블루', '블랙'] },
  {
    id: 3002,
    gradeId: 20_903,
    type: 'RENT',
    discount: 3,
    colours: ['루비 레드', '브라운'],
    options: ['파노라마 선루프'],
  },
  { id: 3003, gradeId: 20_801, type: 'RENT', discount: 5, isPopular: true, colours: ['미드나잇 블랙', '블랙'] },
  {
    id: 3004,
    gradeId: 50_702,
    type: 'LEASE_RENT',
    discount: 2,
    colours: ['오션 블루', '블랙'],
    options: ['내비게이션 패키지', '빌트인 캠'],
  },
  { id: 3005, gradeId: 1_460_201, type: 'LEASE', discount: 6, isPopular: true, colours: ['어반 그레이', '브라운'] },
  { id: 3006, gradeId: 670_201, type: 'LEASE', discount: 9, isPopular: true, colours: ['미드나잇 블랙', '블랙'] },
  { id: 3007, gradeId: 670_202, type: 'LEASE_RENT', discount: 8 },
  {
    id: 3008,
    gradeId: 50_103,
    type: 'RENT',
    discount: 3,
    colours: ['크리스탈 화이트', '블랙'],
    options: ['내비게이션 패키지'],
  },
  { id: 3009, gradeId: 50_901, type: 'RENT', discount: 7, colours: ['포레스트 그린', '블랙'], isOnRequest: true },
  {
    id: 3011,
    gradeId: 670_201,
    type: 'INSTALLMENT_PAY_IN_FULL',
    discount: 11,
    isPopular: true,
    colours: ['크리스탈 화이트', '블랙'],
  },
  { id: 3012, gradeId: 670_202, type: 'INSTALLMENT_PAY_IN_FULL', discount: 10, colours: ['어반 그레이', '브라운'] },
  { id: 3013, gradeId: 670_204, type: 'INSTALLMENT_PAY_IN_FULL', discount: 0 },
  { id: 3014, gradeId: 680_201, type: 'INSTALLMENT_PAY_IN_FULL', discount: 9, colours: ['문라이트 실버', '블랙'] },
  {
    id: 3015,
    gradeId: 20_802,
    type: 'INSTALLMENT_PAY_IN_FULL',
    discount: 0,
    colours: ['크리스탈 화이트', '블랙'],
    options: ['파노라마 선루프', '빌트인 캠'],
  },
  {
    id: 3016,
    gradeId: 50_301,
    type: 'INSTALLMENT_PAY_IN_FULL',
    discount: 3,
    isPopular: true,
    colours: ['미드나잇 블랙', '브라운'],
  },
  { id: 3017, gradeId: 40_201, type: 'INSTALLMENT_PAY_IN_FULL', discount: 4, colours: ['포레스트 그린', '블랙'] },
];

export type SaleCar = Omit<Offer, 'gradeId'> & { grade: Grade; salePrice: number; monthlyPrice: number };

export const stock: SaleCar[] = offers.flatMap(({ gradeId, ...offer }) => {
  const grade = gradeOf(gradeId);
  if (!grade) return [];
  const salePrice = Math.round((grade.price * (1 - offer.discount / 100)) / 10_000) * 10_000;
  // For 48 months after an advance payment of 30 %.
  const monthlyPrice = Math.round((salePrice * 0.0158) / 100) * 100;
  return { ...offer, grade, salePrice, monthlyPrice };
});

/** The catalogue's id of a model. A campaign's links use the number 2 for the BMW 5 series. */
export const catalogueModelId = (modelId: unknown) => (Number(modelId) === 2 ? 6702 : Number(modelId));
