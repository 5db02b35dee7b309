import type { SaleType } from '@/api/rest/newCarSaleCar.types';

/** `id`: the value or values of the request's `sort` parameter. `eventId`: the order's name in analytics events. */
export type Sort = { id: string | readonly string[]; title: string; eventId: string };

/** The sort orders of a list; the first one is the default. */
const sortsBy = (price: string): readonly [Sort, ...Sort[]] => [
  { id: ['is_popular,desc', `${price},asc`], title: '인기순', eventId: 'popular' },
  { id: `${price},asc`, title: '최저가순', eventId: 'lowest' },
  { id: 'create_dt,desc', title: '최신 등록순', eventId: 'latest' },
];

export const IMMEDIATELY_CAR_SORT_LIST: Record<SaleType, readonly [Sort, ...Sort[]]> = {
  LEASE_RENT: sortsBy('monthly_price'),
  INSTALLMENT_PAY_IN_FULL: sortsBy('sale_price'),
};
