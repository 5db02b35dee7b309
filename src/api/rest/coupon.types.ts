export type CouponRecord = {
  /** The coupon's code. */
  coupon_id: string;
  coupon_name: string;
  /** Discount in won. */
  amt: number;
  /** The lowest price for which the coupon can be used; 0 for any price. */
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
