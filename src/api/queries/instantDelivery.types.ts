/** Prices in won. */
export type InstantDeliveryCar = {
  id: number;
  carImgPath: string;
  price: number;
  /** The monthly payment of the rental; 0 or missing when it is told at the consultation. */
  monthlyPrice?: number | null;
  brand: { id: number; name: string; logoImgPath: string; whiteLogoPath: string };
  model: { id: number; name: string; category: string };
  grade: { id: number; name: string; fuelType: string; year: number };
  externalColor?: { name: string } | null;
  internalColor?: { name: string } | null;
  /** In km. */
  contractDistance: number;
  /** In months. */
  contractPeriod: number;
  /** In percent of the price. */
  advancePayment: number;
  options?: { id: number; name: string }[] | null;
};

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
