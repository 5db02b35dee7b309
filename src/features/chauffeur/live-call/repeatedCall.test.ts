import type { CouponRecord } from '@/api/rest/coupon.types';
import type { DrivingAgentCallRecord } from '@/core/drivingAgentCall.types';
import { repeatedCall } from './repeatedCall';

const call = { couponId: 'long', couponAmount: 5000, pointAmount: 2000 } as DrivingAgentCallRecord;
const coupons = [
  { coupon_id: 'long', amt: 5000, restriction_amt: 25_000, remain_days: 3, coupon_status: 'N' },
] as CouponRecord[];

test.each([
  [23_000, 30_000, 'long'],
  [18_000, 25_000, 'long'],
  // The price is below the coupon's minimum: without the coupon, the user still pays what was chosen.
  [17_000, 19_000, undefined],
])('%i won after the discount: the new call costs %i won, coupon %s', (chosen, callPrice, couponCode) =>
  expect(repeatedCall({ call, coupons, chosen, discountAmount: 7000 })).toMatchObject({ callPrice, couponCode }),
);
