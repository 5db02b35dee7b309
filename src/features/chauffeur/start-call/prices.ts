import type { CouponRecord } from '@/api/rest/coupon.types';
import { getUsableMaxPoint, REQUIRED_MIN_POINT, usableCoupons } from '@/features/payment/shared';

/** In won: how much more a fast call costs than a normal one. */
export const FAST_CALL_EXTRA_PRICE = 5000;

export type CallType = 'FAST' | 'NORMAL';
/** `price`: before the discount. `discountAmount`: undefined while coupons and points load. */
export type CallTypeOption = { type: CallType; price: number; discountAmount?: number };

/** `isUsePoint`: whether points pay for what the coupon leaves of the price. */
export type Discounts = { coupon: CouponRecord | null; isUsePoint: boolean };

/** What the selected discounts take off this price. The coupon counts only if the price reaches its minimum. */
export function discountsAt(price: number, { coupon, isUsePoint }: Discounts, totalPoint = 0) {
  const usableCoupon = coupon && usableCoupons([coupon], price).length > 0 ? coupon : null;
  const couponAmount = usableCoupon?.amt ?? 0;
  const point = isUsePoint ? getUsableMaxPoint({ price, couponAmount, totalPoint }) : 0;
  return { coupon: usableCoupon, point, discountAmount: Math.min(price, couponAmount + point) };
}

/** The discounts until the user selects others: the largest coupon (the first of equal ones), and points for the rest. */
export function bestDiscounts(price: number, coupons: CouponRecord[], totalPoint = 0): Discounts {
  let largest: CouponRecord | null = null;
  for (const coupon of usableCoupons(coupons, price)) {
    if (coupon.amt > (largest?.amt ?? 0)) largest = coupon;
  }
  return { coupon: largest, isUsePoint: totalPoint >= REQUIRED_MIN_POINT && (largest?.amt ?? 0) < price };
}
