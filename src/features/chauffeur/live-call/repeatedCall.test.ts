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
  // Below the coupon's minimum: what is to pay stays as chosen.
  [17_000, 19_000, undefined],
])('%i won to pay: a call for %i, coupon %s', (chosen, callPrice, couponCode) =>
  expect(repeatedCall({ call, coupons, chosen, discountAmount: 7000 })).toMatchObject({ callPrice, couponCode }),
);
