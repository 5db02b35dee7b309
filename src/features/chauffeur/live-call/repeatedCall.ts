import type { CouponRecord } from '@/api/rest/coupon.types';
import type { DrivingAgentCallRecord } from '@/core/drivingAgentCall.types';
import { usableCoupons } from '@/features/payment/shared';

type Offer = {
  call: DrivingAgentCallRecord;
  /** The user's present coupons. Undefined while they load, like `totalPoint`: the server then checks the discount. */
  coupons?: CouponRecord[];
  totalPoint?: number;
  discountAmount: number;
};

/** What is still valid of the call's coupon and points at this price before the discounts. */
function validDiscounts({ call, coupons, totalPoint = Number.POSITIVE_INFINITY }: Offer, grossPrice: number) {
  const { couponId } = call;
  const hasCoupon =
    !!couponId && (!coupons || usableCoupons(coupons, grossPrice).some(({ coupon_id }) => coupon_id === couponId));
  const couponAmount = hasCoupon ? (call.couponAmount ?? 0) : 0;
  const pointAmount = Math.min(call.pointAmount ?? 0, totalPoint);
  const isComplete = hasCoupon === !!couponId && pointAmount === (call.pointAmount ?? 0);
  return { hasCoupon, couponAmount, pointAmount, isComplete };
}

/** The discount that the call would still get: its coupon or points may have expired since. */
export function presentDiscount(offer: Offer) {
  const { couponAmount, pointAmount, isComplete } = validDiscounts(offer, offer.call.totalAmount);
  return isComplete ? offer.discountAmount : couponAmount + pointAmount;
}

/**
 * The request for the same call at another price. The server gets the price before coupon and points. It would refuse
 * coupons or points that have expired since the first call, and a coupon whose minimum the new price does not reach.
 * Those are left out of the request, and the user still pays `netPrice`.
 */
export function repeatedCall({ netPrice, ...offer }: Offer & { netPrice: number }) {
  const { call, discountAmount } = offer;
  const { cardId, distance, startLocation, endLocation, stopLocations } = call;
  const grossPrice = netPrice + discountAmount;
  const { hasCoupon, couponAmount, pointAmount, isComplete } = validDiscounts(offer, grossPrice);
  return {
    // `discountAmount` is the server's own sum of coupon and points, but it is right only for the same ones.
    callPrice: isComplete ? grossPrice : netPrice + couponAmount + pointAmount,
    cardId,
    couponCode: hasCoupon ? (call.couponId ?? undefined) : undefined,
    couponAmount: hasCoupon ? couponAmount : undefined,
    pointAmount,
    distance: distance ?? 0,
    payMethod: 'CREDIT' as const,
    startLocation,
    endLocation,
    stopLocations: stopLocations ?? [],
  };
}
