import type { CouponRecord } from '@/api/rest/coupon.types';
import type { DrivingAgentCallRecord } from '@/core/drivingAgentCall.types';
import { usableCoupons } from '@/features/payment/shared';

type Offer = {
  call: DrivingAgentCallRecord;
  /** Undefined while they are not known, like `totalPoint`: then the discount is sent, and the server checks it. */
  coupons?: CouponRecord[];
  totalPoint?: number;
  /** The new price, after coupon and points. */
  chosen: number;
  discountAmount: number;
};

/**
 * The same call again for another price. The server gets the price before coupon and points. It would refuse a coupon or
 * points that have expired since the first call, or a coupon whose minimum the new price does not reach: the call goes
 * without them, and the user still pays the chosen price.
 */
export function repeatedCall({ call, coupons, totalPoint = Number.POSITIVE_INFINITY, chosen, discountAmount }: Offer) {
  const { cardId, couponId, distance, startLocation, endLocation, stopLocations } = call;
  const gross = chosen + discountAmount;
  const hasCoupon =
    !!couponId && (!coupons || usableCoupons(coupons, gross).some(({ coupon_id }) => coupon_id === couponId));
  const couponAmount = hasCoupon ? (call.couponAmount ?? 0) : 0;
  const pointAmount = Math.min(call.pointAmount ?? 0, totalPoint);
  const isSame = hasCoupon === !!couponId && pointAmount === (call.pointAmount ?? 0);
  return {
    callPrice: isSame ? gross : chosen + couponAmount + pointAmount,
    cardId,
    couponCode: hasCoupon ? couponId : undefined,
    couponAmount: hasCoupon ? couponAmount : undefined,
    pointAmount,
    distance: distance ?? 0,
    payMethod: 'CREDIT' as const,
    startLocation,
    endLocation,
    stopLocations: stopLocations ?? [],
  };
}
