import type { CouponRecord } from '@/api/rest/coupon.types';
import type { DrivingAgentCallRecord } from '@/core/drivingAgentCall.types';
import { repeatedCall } from './repeatedCall';

const call = { couponId: 'long', couponAmount: 5000, pointAmount: 2000 } as DrivingAgentCallRecord;
const coupons = [
  { coupon_id: 'long', amt: 5000, restriction_amt: 25_000, remain_days: 3, coupon_status: 'N' },
] as CouponRecord[];

test.each([
  { netPrice: 23_000, request: { callPrice: 30_000, couponCode: 'long', pointAmount: 2000 } },
  { netPrice: 18_000, request: { callPrice: 25_000, couponCode: 'long', pointAmount: 2000 } },
  // The price is below the coupon's minimum; the coupon has expired; some of the points have expired.
  { netPrice: 17_000, request: { callPrice: 19_000, couponCode: undefined, pointAmount: 2000 } },
  { netPrice: 23_000, coupons: [], request: { callPrice: 25_000, couponCode: undefined, pointAmount: 2000 } },
  { netPrice: 23_000, totalPoint: 1500, request: { callPrice: 29_500, couponCode: 'long', pointAmount: 1500 } },
])(
  'a call is repeated with the discounts that are still valid, and the user pays the chosen price: %j',
  ({ request, ...offer }) =>
    expect(repeatedCall({ call, coupons, discountAmount: 7000, ...offer })).toMatchObject(request),
);
