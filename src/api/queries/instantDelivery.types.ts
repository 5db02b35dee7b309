export type InstantDeliveryCar = {
  id: number;
  carImgPath: string;
  price: number;
  /** Of the rental offer. */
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
  /** Text when it comes from a link. */
  carId: number | string;
  name: string;
  phone: string;
  employmentType: 'INDIVIDUAL' | 'INDIVIDUAL_BUSINESS' | 'CORPORATION' | 'OTHER';
  insuranceAge: 'OVER_TWENTY_ONE' | 'OVER_TWENTY_SIX';
  /** Of the promoted import, which is also sold. */
  paymentType?: 'INSTALLMENT_ONE_TIME' | 'LEASE_RENT';
};
