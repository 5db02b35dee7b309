import type { CouponRecord } from '@/api/rest/coupon.types';
import { dayjs } from '@/core/date';
import { REQUIRED_MIN_POINT } from '../cards/limits';

type Payment = { price: number; couponAmount?: number; totalPoint?: number };

/** The most points that can be used: all of them, but no more than the price after the coupon. */
export const getUsableMaxPoint = ({ price, couponAmount = 0, totalPoint = 0 }: Payment) =>
  Math.min(Math.max(price - couponAmount, 0), totalPoint);

/** `time`: by default the present. */
export const usableCoupons = (coupons: CouponRecord[], price: number, time?: Date) =>
  coupons.filter(
    ({ restriction_amt, start_date, remain_days, coupon_status }) =>
      price >= (restriction_amt ?? 0) &&
      !dayjs(start_date).isAfter(time, 'day') &&
      (remain_days ?? 1) > 0 &&
      coupon_status !== 'Y',
  );

/** The chosen coupon as the present list has it; null if it can no longer be used. Until the list has loaded, it stays. */
export const presentCoupon = (chosen: CouponRecord | null, usable?: CouponRecord[]) =>
  usable ? (usable.find(({ coupon_id }) => coupon_id === chosen?.coupon_id) ?? null) : chosen;

/** The discounts that the user has chosen. */
export type Discounts = { coupon: CouponRecord | null; isUsePoint: boolean };

const coversAll = (coupon: CouponRecord | null, price: number) => coupon !== null && coupon.amt >= price;

/** Another coupon. If it pays for everything, the points are switched off. */
export const withCoupon = ({ isUsePoint }: Discounts, coupon: CouponRecord | null, price: number): Discounts => ({
  coupon,
  isUsePoint: isUsePoint && !coversAll(coupon, price),
});

/** The points switched on or off. When switched on, they replace a coupon that pays for everything. */
export const withPointToggled = ({ coupon, isUsePoint }: Discounts, price: number): Discounts => ({
  coupon: !isUsePoint && coversAll(coupon, price) ? null : coupon,
  isUsePoint: !isUsePoint,
});

/** The figures of the payment, as they are shown and sent. */
export function billOf({ coupon, isUsePoint }: Discounts, price: number, totalPoint = 0) {
  const couponAmount = coupon?.amt ?? 0;
  const usablePoint = getUsableMaxPoint({ price, couponAmount, totalPoint });
  const point = isUsePoint && totalPoint >= REQUIRED_MIN_POINT ? usablePoint : 0;
  const discount = couponAmount + point;
  return { point, discount, amountDue: Math.max(price - discount, 0) };
}

/** Whether no usable coupon gives a larger discount than the selected one. */
export const isLargestCoupon = ({ coupon }: Discounts, usable: CouponRecord[]) =>
  usable.length > 0 && usable.every(({ amt }) => (coupon?.amt ?? 0) >= amt);
