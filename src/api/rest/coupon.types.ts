export type CouponRecord = {
  /** The coupon's code. */
  coupon_id: string;
  coupon_name: string;
  /** Discount in won. */
  amt: number;
  /** The lowest price for which the coupon can be used; 0 for any price. */
  restriction_amt?: number | null;
  /** The first valid day, YYYY-MM-DD. */
  start_date: string;
  /** The last valid day, YYYY-MM-DD; may be empty. */
  expire_date: string;
  /** 1 on the last valid day. */
  remain_days: number;
  /** "Y" once used. */
  coupon_status: string;
  /** "DA": only for the chauffeur service. */
  service_type: string;
  /** Conditions, each on a line. */
  memo?: string | null;
};
