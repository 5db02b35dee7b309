import type { CouponRecord } from '@/api/rest/coupon.types';
import type { DrivingAgentCallRecord } from '@/core/drivingAgentCall.types';
import { presentDiscount, repeatedCall } from './repeatedCall';

/** A coupon has paid 5,000 won of the first call, and points 2,000. */
const call = { couponId: 'C5000', couponAmount: 5000, pointAmount: 2000 } as DrivingAgentCallRecord;
/** The coupon is for prices from 25,000 won on, before the discounts. */
const coupons = [
  { coupon_id: 'C5000', amt: 5000, restriction_amt: 25_000, remain_days: 3, coupon_status: 'N' },
] as CouponRecord[];

test.each([
  { netPrice: 23_000, request: { callPrice: 30_000, couponCode: 'C5000', pointAmount: 2000 } },
  // With the discounts, the price just reaches the coupon's minimum.
  { netPrice: 18_000, request: { callPrice: 25_000, couponCode: 'C5000', pointAmount: 2000 } },
  // The price does not reach that minimum.
  { netPrice: 17_000, request: { callPrice: 19_000, couponCode: undefined, pointAmount: 2000 } },
  // The coupon has expired.
  { netPrice: 23_000, coupons: [], request: { callPrice: 25_000, couponCode: undefined, pointAmount: 2000 } },
  // Some of the points have expired.
  { netPrice: 23_000, totalPoint: 1500, request: { callPrice: 29_500, couponCode: 'C5000', pointAmount: 1500 } },
])(
  'a call is repeated with the discounts that are still valid, and the user pays the chosen price: %j',
  ({ request, ...offer }) =>
    expect(repeatedCall({ call, coupons, discountAmount: 7000, ...offer })).toMatchObject(request),
);

test.each([
  ['is still valid', coupons, 7000],
  ['has expired', [], 2000],
])(
  'when the coupon of a call without a driver %s, the offer to call again counts that',
  (_, presentCoupons, discount) => {
    const expiredCall = { ...call, totalAmount: 30_000 };
    expect(presentDiscount({ call: expiredCall, coupons: presentCoupons, discountAmount: 7000 })).toBe(discount);
  },
);
