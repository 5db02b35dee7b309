import type { CouponRecord } from '@/api/rest/coupon.types';
import type { DrivingAgentCallRecord } from '@/core/drivingAgentCall.types';
import { usableCoupons } from '@/features/payment/shared';

type Offer = {
  call: DrivingAgentCallRecord;
  /** Absent while they are not known: then the server judges the coupon. */
  coupons?: CouponRecord[];
  chosen: number;
  discountAmount: number;
};

/**
 * The same call once more, for a price that is left to pay after coupon and points. The server is told the one before
 * them, and no coupon whose minimum that price does not reach.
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
