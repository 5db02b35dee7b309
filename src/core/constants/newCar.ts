export const CONTRACT_TYPE = { BUYING: 'buying', RENTING: 'renting' } as const;
export type ContractType = (typeof CONTRACT_TYPE)[keyof typeof CONTRACT_TYPE];

/** Whether the car is leased or rented. */
export const isPaidByMonth = (paymentType: string | undefined) =>
  ['LEASE_RENT', 'LEASE', 'RENT'].includes(paymentType ?? '');

/** The kinds of consultation about a new car, by the back end's codes. */
export const CONSULTING_TYPE = {
  MATCHING_DOMESTIC: '바로상담',
  MATCHING_IMPORT: '바로상담',
  MATCHING: '비교견적',
  SALE_CAR: '즉시출고',
} as const;

// The words that analytics events use for the back end's codes.

export const BRAND_TYPE_EVENT_PARAM = { IMPORTED: 'foreign', DOMESTIC: 'domestic' } as const;

export const PURCHASE_TYPE_EVENT_PARAM = {
  LEASE_RENT: 'rental_lease',
  INSTALLMENT_PAY_IN_FULL: 'installment_full',
  INSTALLMENT_ONE_TIME: 'installment_full',
} as const;

/**
 * The event property `buyCarService_type` in the events of the consultation list and of the review form: there the kind
 * of consultation alone decides, elsewhere `getCarServiceType`. In spite of the name, this is not only for cars in stock.
 */
export const IMMEDIATELY_VEHICLE_EVENT_NAME = {
  MATCHING: 'quoteRequest',
  MATCHING_IMPORT: 'quoteRequest',
  MATCHING_DOMESTIC: 'quoteRequest',
  SALE_CAR: 'immediatePurchase',
} as const;

export const EVENT = {
  NEW_CAR: {
    PAYMENT_METHOD: { INSTALLMENT: 'installment', PAY_IN_FULL: 'fullPayment', LEASE: 'lease', RENT: 'rent' },
  },
} as const;

export const eventProperties = {
  /** The event property `buyCarService_type`: the kind of consultation decides, else the kind of contract. */
  getCarServiceType(contractType?: string, consultingType?: string) {
    if (consultingType === 'SALE_CAR') return 'immediatePurchase';
    if (consultingType === 'MATCHING') return 'quoteRequest';
    if (contractType === CONTRACT_TYPE.RENTING) return 'leaseOrRent';
    if (contractType === CONTRACT_TYPE.BUYING) return 'installmentOrFull';
    return null;
  },
};
