import type { CouponRecord } from '@/api/rest/coupon.types';
import { billOf, type Discounts, isLargest, usableCoupons, withCoupon, withPointToggled } from './discounts';

const coupon = (amt: number, more: Partial<CouponRecord> = {}): CouponRecord => ({
  coupon_id: `C${amt}`,
  coupon_name: `${amt}원 할인`,
  amt,
  start_date: '2026-12-01',
  expire_date: '2026-12-31',
  remain_days: 8,
  coupon_status: 'N',
  service_type: 'DA',
  ...more,
});

test.each([
  { price: 10_000, amt: 0, isUsePoint: true, point: 10_000, discount: 10_000, due: 0 },
  { price: 10_000, amt: 3000, isUsePoint: true, point: 7000, discount: 10_000, due: 0 },
  { price: 10_000, amt: 3000, isUsePoint: false, point: 0, discount: 3000, due: 7000 },
  { price: 10_000, amt: 15_000, isUsePoint: false, point: 0, discount: 15_000, due: 0 },
  { price: 10_000, amt: 0, isUsePoint: false, point: 0, discount: 0, due: 10_000 },
  { price: 10_000, amt: 3000, isUsePoint: true, balance: 4000, point: 4000, discount: 7000, due: 3000 },
  { price: 10_000, amt: 0, isUsePoint: true, balance: 999, point: 0, discount: 0, due: 10_000 },
  { price: 10_000, amt: 0, isUsePoint: true, balance: 1000, point: 1000, discount: 1000, due: 9000 },
])('$price won with a coupon of $amt, points $isUsePoint: $due are due', ({ price, amt, isUsePoint, ...expected }) => {
  const { balance = 20_000, ...bill } = expected;
  expect(billOf({ coupon: amt ? coupon(amt) : null, isUsePoint }, price, balance)).toEqual(bill);
});

test('in whatever order coupons and points are tapped, points never pay what the coupon covers', () => {
  const price = 10_000;
  const taps: ((now: Discounts) => Discounts)[] = [
    (now) => withPointToggled(now, price),
    ...[null, coupon(3000), coupon(price), coupon(15_000)].map(
      (chosen) => (now: Discounts) => withCoupon(now, chosen, price),
    ),
  ];
  /** The choices that the user can reach with up to `left` more taps. */
  const reachable = (now: Discounts, left: number): Discounts[] =>
    left === 0 ? [now] : [now, ...taps.flatMap((tap) => reachable(tap(now), left - 1))];
  for (const choice of reachable({ coupon: null, isUsePoint: false }, 4)) {
    const { point, due } = billOf(choice, price, 20_000);
    expect(due).toBe(Math.max(price - (choice.coupon?.amt ?? 0) - point, 0));
    // The switch is on only while points are used.
    expect(point > 0).toBe(choice.isUsePoint);
  }
  const covered = withCoupon({ coupon: null, isUsePoint: true }, coupon(price), price);
  expect(covered).toEqual({ coupon: coupon(price), isUsePoint: false });
  expect(withPointToggled(covered, price)).toEqual({ coupon: null, isUsePoint: true });
});

test('a coupon is usable from its lowest price on, until it expires, and once', () => {
  const all = [
    coupon(1000, { restriction_amt: 10_000 }),
    coupon(2000, { restriction_amt: 10_001 }),
    coupon(3000, { remain_days: 0 }),
    coupon(4000, { coupon_status: 'Y' }),
    coupon(5000, { restriction_amt: null }),
  ];
  const usable = usableCoupons(all, 10_000);
  expect(usable.map(({ amt }) => amt)).toEqual([1000, 5000]);
  const largest = (chosen: CouponRecord | null) => isLargest({ coupon: chosen, isUsePoint: false }, usable);
  expect([null, coupon(1000), coupon(5000), coupon(6000)].map(largest)).toEqual([false, false, true, true]);
});
