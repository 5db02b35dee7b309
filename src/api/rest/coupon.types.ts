import { label, number, optional, type Reply, text } from './shapes';

export const couponRecord = {
  /** The coupon's code. */
  coupon_id: text,
  coupon_name: label,
  /** Discount in won. */
  amt: number,
  /** The lowest price for which the coupon can be used; 0 for any price. */
  restriction_amt: optional(number),
  /** The first valid day, YYYY-MM-DD. */
  start_date: label,
  /** The last valid day, YYYY-MM-DD; may be empty. */
  expire_date: label,
  /** 1 on the last valid day. */
  remain_days: optional(number),
  /** "Y" once used. */
  coupon_status: label,
  /** "DA": only for the chauffeur service. */
  service_type: label,
  /** Conditions, each on a line. */
  memo: optional(text),
};
export type CouponRecord = Reply<typeof couponRecord>;
