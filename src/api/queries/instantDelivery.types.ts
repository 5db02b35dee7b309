import { label, list, number, optional, type Reply, sum, text, textOrNumber } from '../rest/shapes';

/** Prices in won. The ids of brand, model and grade are 0 where the server sends none. */
export const instantDeliveryCar = {
  id: number,
  carImgPath: label,
  price: sum,
  /** The monthly payment of the rental; 0 or missing when it is told at the consultation. */
  monthlyPrice: optional(number),
  brand: { id: sum, name: label, logoImgPath: label, whiteLogoPath: label },
  model: { id: sum, name: label, category: label },
  grade: { id: sum, name: label, fuelType: label, year: optional(textOrNumber) },
  externalColor: optional({ name: label }),
  internalColor: optional({ name: label }),
  /** In km. */
  contractDistance: optional(number),
  /** In months. */
  contractPeriod: optional(number),
  /** In percent of the price. */
  advancePayment: optional(number),
  options: optional(list({ id: optional(number), name: text })),
};
export type InstantDeliveryCar = Reply<typeof instantDeliveryCar>;

export type InstantDeliveryConsultingBody = {
  /** A text when the page was opened by a link. */
  carId: number | string;
  name: string;
  /** With hyphens. */
  phone: string;
  employmentType: 'INDIVIDUAL' | 'INDIVIDUAL_BUSINESS' | 'CORPORATION' | 'OTHER';
  insuranceAge: 'OVER_TWENTY_ONE' | 'OVER_TWENTY_SIX';
  /** Only for the promoted imported car, which can be bought as well as rented. */
  paymentType?: 'INSTALLMENT_ONE_TIME' | 'LEASE_RENT';
};
