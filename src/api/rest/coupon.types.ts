export type CouponRecord = {
  /** The coupon's code. */
  coupon_id: string;
  coupon_name: string;
  /** Discount in won. */
  amt: number;
  /** The least payment that the coupon is for; 0 for any. */
  restriction_amt?: number | null;
  start_date: string;
  expire_date: string;
  remain_days: number;
  /** "Y" once used. */
  coupon_status: string;
  /** "DA": only for the chauffeur service. */
  service_type: string;
  /** Conditions, each on a line. */
  memo?: string | null;
};
