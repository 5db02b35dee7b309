import type { SaleCarPrice, SaleType } from '@/api/rest/newCarSaleCar.types';
import { isPaidByMonth } from '@/core/constants/newCar';
import { formatMillions } from '@/core/format';

/** The two ways of paying by which cars in stock are offered. */
export const IMMEDIATELY_CAR_TAB_LIST = [
  { key: 'LEASE_RENT', id: 'LEASE_RENT', title: '장기렌트 / 리스', eventId: 'rental_lease' },
  {
    key: 'INSTALLMENT_PAY_IN_FULL',
    id: 'INSTALLMENT_PAY_IN_FULL',
    title: '할부 / 일시불',
    eventId: 'installment_full',
  },
] as const satisfies readonly { key: string; id: SaleType; title: string; eventId: string }[];

/** The price on a card, in 만원; `end` follows the amount. For some cars it is only named at the consultation. */
export function salePriceText(saleType: string, price?: Partial<SaleCarPrice> | null, end = '') {
  const isByMonth = isPaidByMonth(saleType);
  const won = isByMonth ? price?.monthly_price : price?.sale_price;
  return won ? `${isByMonth ? '월 ' : ''}${formatMillions(won)}만원${end}` : '상담 문의';
}

/** The event parameter for a sale type; the types "LEASE" and "RENT" have none. */
export const purchaseEvent = (saleType: string | undefined) => {
  const tab = IMMEDIATELY_CAR_TAB_LIST.find(({ id }) => id === saleType);
  return tab && { carPurchase_type: tab.eventId };
};
