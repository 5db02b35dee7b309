import type { SaleType } from '@/api/rest/newCarSaleCar.types';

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

/** The event parameter for a sale type; the types "LEASE" and "RENT" have none. */
export const purchaseEvent = (saleType: string | undefined) => {
  const tab = IMMEDIATELY_CAR_TAB_LIST.find(({ id }) => id === saleType);
  return tab && { carPurchase_type: tab.eventId };
};
