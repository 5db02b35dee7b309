import type { CouponRecord } from '@/api/rest/coupon.types';
import { bestDiscounts, discountsAt } from './prices';

const coupon = (amt: number, restriction_amt = 0, coupon_id = String(amt)) =>
  ({ coupon_id, amt, restriction_amt, remain_days: 3, coupon_status: 'N' }) as CouponRecord;
const coupons = [coupon(3000), coupon(5000, 25_000)];

test.each<
  [expected: string, price: number, coupons: CouponRecord[], points: number, coupon?: string, isUsePoint?: boolean]
>([
  ['the only coupon whose minimum is met', 20_000, coupons, 12_000, '3000', true],
  ['the largest coupon', 25_000, coupons, 12_000, '5000', true],
  ['the first of two equal coupons', 20_000, [coupon(3000, 0, 'a'), coupon(3000, 0, 'b')], 0, 'a', false],
  ['no points if the coupon pays for everything', 20_000, [coupon(20_000)], 12_000, '20000', false],
  ['no points if there are too few', 20_000, [], 999, undefined, false],
  ['points if there are just enough', 20_000, [], 1000, undefined, true],
])('the offer uses %s', (_expected, price, ownCoupons, points, couponId, isUsePoint) => {
  const discounts = bestDiscounts(price, ownCoupons, points);
  expect([discounts.coupon?.coupon_id, discounts.isUsePoint]).toEqual([couponId, isUsePoint]);
});

const OWN_POINTS = 12_000;

test.each<[price: number, coupon: CouponRecord, isUsePoint: boolean, amount: number, point: number]>([
  [20_000, coupon(3000), true, 15_000, OWN_POINTS],
  [25_000, coupon(3000), true, 15_000, OWN_POINTS],
  [25_000, coupon(5000, 25_000), true, 17_000, OWN_POINTS],
  // The coupon was chosen for a fast call: the price of a normal one is below its minimum.
  [20_000, coupon(5000, 25_000), true, 12_000, OWN_POINTS],
  [20_000, coupon(5000, 25_000), false, 0, 0],
  [10_000, coupon(3000), true, 10_000, 7000],
  [10_000, coupon(15_000), false, 10_000, 0],
])('at a price of %i won, %j with points %s takes off %i won', (price, selectedCoupon, isUsePoint, amount, point) => {
  expect(discountsAt(price, { coupon: selectedCoupon, isUsePoint }, OWN_POINTS)).toMatchObject({
    discountAmount: amount,
    point,
  });
});
