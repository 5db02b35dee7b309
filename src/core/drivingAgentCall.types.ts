/** A place as the chauffeur's server takes and returns it. */
export type CallLocationRecord = {
  latitude: number;
  longitude: number;
  /** Road address. */
  address: string;
  /** Of the building or place; may be empty. */
  name: string;
};

/** "APPLY" and "WAIT" look for a driver; "CANCEL" found none in time, "CANCEL_CALL" was given up. */
export type DrivingAgentCallStatus =
  'APPLY' | 'WAIT' | 'DISPATCH' | 'DRIVING' | 'COMPLETE' | 'COMPLETE_PAYMENT' | 'CANCEL' | 'CANCEL_CALL';

/** Amounts in won, the distance in metres, times in UTC without a zone. */
export type DrivingAgentCallRecord = {
  callId: string;
  status: DrivingAgentCallStatus;
  /** The `cardUid` of the card that is charged, and its issuer without the word "카드". */
  cardId: string;
  cardName: string;
  couponId?: string | null;
  couponAmount?: number | null;
  pointAmount?: number | null;
  distance?: number | null;
  /** Before coupon and points, which together are the discount. */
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
  /** Stays when a later try succeeds: unpaid is what has failed and has no `paidAt`. */
  paymentFailedAt?: string | null;
  paidAt?: string | null;
};

export type DriverRecord = { name: string; phoneNumber: string };

/** What is known of the account's call. */
export type DrivingAgentCallData = {
  call?: DrivingAgentCallRecord;
  driver?: DriverRecord;
  /** How often no driver was found, and whether that is as often as the server allows. */
  expirationCount?: number;
  isOverExpirationLimit?: boolean;
  /** Why the payment has failed, in the card company's words. */
  resultMessage?: string;
};
