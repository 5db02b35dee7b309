import type { CouponRecord } from '@/api/rest/coupon.types';
import { billOf, type Discounts, isLargestCoupon, usableCoupons, withCoupon, withPointToggled } from './discounts';

const coupon = (amt: number, overrides: Partial<CouponRecord> = {}): CouponRecord => ({
  coupon_id: `C${amt}`,
  coupon_name: `${amt}원 할인`,
  amt,
  start_date: '2026-12-01',
  expire_date: '2026-12-31',
  remain_days: 8,
  coupon_status: 'N',
  service_type: 'DA',
  ...overrides,
});

test.each([
  // The last three columns are the expected bill.
  { price: 10_000, amt: 0, isUsePoint: true, point: 10_000, discount: 10_000, amountDue: 0 },
  { price: 10_000, amt: 3000, isUsePoint: true, point: 7000, discount: 10_000, amountDue: 0 },
  { price: 10_000, amt: 3000, isUsePoint: false, point: 0, discount: 3000, amountDue: 7000 },
  // The bill names the whole coupon, also where it is worth more than the price.
  { price: 10_000, amt: 15_000, isUsePoint: false, point: 0, discount: 15_000, amountDue: 0 },
  { price: 10_000, amt: 0, isUsePoint: false, point: 0, discount: 0, amountDue: 10_000 },
  { price: 10_000, amt: 3000, isUsePoint: true, balance: 4000, point: 4000, discount: 7000, amountDue: 3000 },
  // Points can be used from a balance of 1,000 on.
  { price: 10_000, amt: 0, isUsePoint: true, balance: 999, point: 0, discount: 0, amountDue: 10_000 },
  { price: 10_000, amt: 0, isUsePoint: true, balance: 1000, point: 1000, discount: 1000, amountDue: 9000 },
])(
  '$price won with a coupon of $amt, points $isUsePoint: $amountDue are due',
  ({ price, amt, isUsePoint, balance = 20_000, ...expectedBill }) =>
    expect(billOf({ coupon: amt ? coupon(amt) : null, isUsePoint }, price, balance)).toEqual(expectedBill),
);

test('in whatever order the user taps coupons and points, points never pay what the coupon covers', () => {
  const price = 10_000;
  const taps: ((discounts: Discounts) => Discounts)[] = [
    (discounts) => withPointToggled(discounts, price),
    ...[null, coupon(3000), coupon(price), coupon(15_000)].map(
      (selectedCoupon) => (discounts: Discounts) => withCoupon(discounts, selectedCoupon, price),
    ),
  ];
  /** The choices that the user can reach with up to `tapCount` more taps. */
  const reachableFrom = (discounts: Discounts, tapCount: number): Discounts[] =>
    tapCount === 0 ? [discounts] : [discounts, ...taps.flatMap((tap) => reachableFrom(tap(discounts), tapCount - 1))];
  for (const choice of reachableFrom({ coupon: null, isUsePoint: false }, 4)) {
    const { point, amountDue } = billOf(choice, price, 20_000);
    expect(amountDue).toBe(Math.max(price - (choice.coupon?.amt ?? 0) - point, 0));
    // The switch is on only while points are used.
    expect(point > 0).toBe(choice.isUsePoint);
  }
  const fullyCovered = withCoupon({ coupon: null, isUsePoint: true }, coupon(price), price);
  expect(fullyCovered).toEqual({ coupon: coupon(price), isUsePoint: false });
  expect(withPointToggled(fullyCovered, price)).toEqual({ coupon: null, isUsePoint: true });
});

test('a coupon is usable from its lowest price on, from its first day until it expires, and once', () => {
  const coupons = [
    coupon(1000, { restriction_amt: 10_000 }),
    coupon(2000, { restriction_amt: 10_001 }),
    coupon(3000, { remain_days: 0 }),
    coupon(4000, { coupon_status: 'Y' }),
    coupon(5000, { restriction_amt: null }),
    coupon(6000, { start_date: '2027-01-01' }),
    // Given a moment ago, by the server's clock.
    coupon(7000, { start_date: '2026-12-31T23:59:30' }),
  ];
  const time = new Date('2026-12-31T23:59:00');
  expect(usableCoupons(coupons, 10_000, time).map(({ amt }) => amt)).toEqual([1000, 5000, 7000]);
});

test('the selected coupon is the largest if no usable one gives more', () => {
  const usable = [coupon(1000), coupon(5000)];
  const isLargest = (selected: CouponRecord | null) => isLargestCoupon({ coupon: selected, isUsePoint: false }, usable);
  expect([null, coupon(1000), coupon(5000), coupon(6000)].map(isLargest)).toEqual([false, false, true, true]);
});
