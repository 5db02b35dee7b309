export type CouponRecord = {
  /** The coupon's code. */
  coupon_id: string;
  coupon_name: string;
  /** Discount in won. */
  amt: number;
  /** Least payment that it may be used for; 0 for none. */
  restriction_amt?: number | null;
  start_date: string;
  expire_date: string;
  remain_days: number;
  /** "Y" once used. */
  coupon_status: string;
  /** "DA": for the chauffeur service only. */
  service_type: string;
  /** Conditions, one a line. */
  memo?: string | null;
};
