/** A place, as the chauffeur's server takes and returns it. */
export type CallLocationRecord = {
  latitude: number;
  longitude: number;
  /** Road address. */
  address: string;
  /** Name of the building or place; may be empty. */
  name: string;
};

/**
 * "APPLY" and "WAIT": a driver is being looked for; "CANCEL": none was found in time; "CANCEL_CALL": the user gave up.
 */
export type DrivingAgentCallStatus =
  'APPLY' | 'WAIT' | 'DISPATCH' | 'DRIVING' | 'COMPLETE' | 'COMPLETE_PAYMENT' | 'CANCEL' | 'CANCEL_CALL';

/** Amounts in won, the distance in metres, times in UTC without a zone. */
export type DrivingAgentCallRecord = {
  callId: string;
  status: DrivingAgentCallStatus;
  /** `cardUid` of the charged card, and its issuer without the word "카드". */
  cardId: string;
  cardName: string;
  couponId?: string | null;
  couponAmount?: number | null;
  pointAmount?: number | null;
  distance?: number | null;
  /** The price before the discount, which is coupon and points together. */
  totalAmount: number;
  discountAmount?: number | null;
  paymentAmount?: number | null;
  startLocation: CallLocationRecord;
  endLocation: CallLocationRecord;
  /** None or one. */
  stopLocations?: CallLocationRecord[] | null;
  createdAt?: string | null;
  drivingStartedAt?: string | null;
  completedAt?: string | null;
  /** The failure of the last payment; a new try removes it. A call that has `paidAt` too is paid all the same. */
  paymentFailedAt?: string | null;
  paidAt?: string | null;
};

export type DriverRecord = { name: string; phoneNumber: string };

/** The state of the account's call. */
export type DrivingAgentCallData = {
  call?: DrivingAgentCallRecord;
  driver?: DriverRecord;
  /** How many searches have found no driver, and whether the server allows no further one. */
  expirationCount?: number;
  isOverExpirationLimit?: boolean;
  /** The card company's reason for a failed payment. */
  resultMessage?: string;
};
