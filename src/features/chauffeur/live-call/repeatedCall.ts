import type { CouponRecord } from '@/api/rest/coupon.types';
import type { DrivingAgentCallRecord } from '@/core/drivingAgentCall.types';
import { usableCoupons } from '@/features/payment/shared';

type Offer = {
  call: DrivingAgentCallRecord;
  /** Undefined while they are not known: then the coupon is sent, and the server checks it. */
  coupons?: CouponRecord[];
  /** The new price, after coupon and points. */
  chosen: number;
  discountAmount: number;
};

/**
 * The same call again for another price. The server gets the price before coupon and points. If that price is below the
 * coupon's minimum, the call goes without the coupon.
 */
export function repeatedCall({ call, coupons, chosen, discountAmount }: Offer) {
  const { cardId, couponId, couponAmount, pointAmount, distance, startLocation, endLocation, stopLocations } = call;
  const gross = chosen + discountAmount;
  const coupon = coupons?.find(({ coupon_id }) => coupon_id === couponId);
  const isRefused = !!coupon && usableCoupons([coupon], gross).length === 0;
  return {
    callPrice: isRefused ? chosen + (pointAmount ?? 0) : gross,
    cardId,
    couponCode: isRefused ? undefined : (couponId ?? undefined),
    couponAmount: isRefused ? undefined : (couponAmount ?? undefined),
    pointAmount: pointAmount ?? 0,
    distance: distance ?? 0,
    payMethod: 'CREDIT' as const,
    startLocation,
    endLocation,
    stopLocations: stopLocations ?? [],
  };
}
