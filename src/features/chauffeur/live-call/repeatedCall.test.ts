import type { CouponRecord } from '@/api/rest/coupon.types';
import type { DrivingAgentCallRecord } from '@/core/drivingAgentCall.types';
import { repeatedCall } from './repeatedCall';

const call = { couponId: 'long', couponAmount: 5000, pointAmount: 2000 } as DrivingAgentCallRecord;
const coupons = [
  { coupon_id: 'long', amt: 5000, restriction_amt: 25_000, remain_days: 3, coupon_status: 'N' },
] as CouponRecord[];

test.each([
  { chosen: 23_000, sent: { callPrice: 30_000, couponCode: 'long', pointAmount: 2000 } },
  { chosen: 18_000, sent: { callPrice: 25_000, couponCode: 'long', pointAmount: 2000 } },
  // The price is below the coupon's minimum, the coupon has expired, or some of the points have.
  { chosen: 17_000, sent: { callPrice: 19_000, couponCode: undefined, pointAmount: 2000 } },
  { chosen: 23_000, coupons: [], sent: { callPrice: 25_000, couponCode: undefined, pointAmount: 2000 } },
  { chosen: 23_000, totalPoint: 1500, sent: { callPrice: 29_500, couponCode: 'long', pointAmount: 1500 } },
])(
  'a call is repeated with the discounts that are left, and costs the user what was chosen: %j',
  ({ sent, ...offer }) => expect(repeatedCall({ call, coupons, discountAmount: 7000, ...offer })).toMatchObject(sent),
);
