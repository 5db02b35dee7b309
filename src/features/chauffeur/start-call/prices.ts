import type { CouponRecord } from '@/api/rest/coupon.types';
import { getUsableMaxPoint, REQUIRED_MIN_POINT, usableCoupons } from '@/features/payment/shared';

/** In won: how much more a fast call costs than a normal one. */
export const FAST_CALL_EXTRA_PRICE = 5000;

export type CallType = 'FAST' | 'NORMAL';
/** `price`: before the discount. `discountAmount`: undefined while it is not known. */
export type CallTypeOption = { type: CallType; price: number; discountAmount?: number };

export type Discounts = { coupon: CouponRecord | null; isUsePoint: boolean };

/** The chosen discounts at this price. A coupon counts only if the price reaches its minimum. */
export function discountsAt(price: number, { coupon, isUsePoint }: Discounts, totalPoint = 0) {
  const usable = coupon && usableCoupons([coupon], price).length > 0 ? coupon : null;
  const couponAmount = usable?.amt ?? 0;
  const point = isUsePoint ? getUsableMaxPoint({ price, couponAmount, totalPoint }) : 0;
  return { coupon: usable, point, discountAmount: Math.min(price, couponAmount + point) };
}

/** The discounts until the user chooses: the largest coupon, the first of equal ones, and points for the rest. */
export function bestDiscounts(price: number, coupons: CouponRecord[], totalPoint = 0): Discounts {
  const coupon = usableCoupons(coupons, price).reduce<CouponRecord | null>(
    (best, one) => (one.amt > (best?.amt ?? 0) ? one : best),
    null,
  );
  return { coupon, isUsePoint: totalPoint >= REQUIRED_MIN_POINT && (coupon?.amt ?? 0) < price };
}
