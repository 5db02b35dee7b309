import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import type { QueryState } from '@/api/combineQueries';
import type { CouponRecord } from '@/api/rest/coupon.types';
import type { DrivingAgentCallRecord } from '@/core/drivingAgentCall.types';
import { goBack, push } from '@/core/navigation';
import { usePaymentCoupon, usePaymentPoint } from '@/features/payment/public';
import { type CreditCardRecord, paymentQuery, usableCoupons } from '@/features/payment/shared';
import { bestDiscounts, type Discounts, discountsAt } from './prices';

/** What the user has selected. */
type PaymentChoice = Discounts & { card: CreditCardRecord };
type PaymentData = { cards: CreditCardRecord[]; coupons: CouponRecord[]; totalPoint: number };

function planFor(price: number, { cards, coupons, totalPoint }: PaymentData, choice?: PaymentChoice) {
  // Since the choice, the card may have been deleted and the coupon used up on another phone.
  const chosenCard = cards.find(({ cardUid }) => cardUid === choice?.card.cardUid);
  const chosenCoupon = coupons.find(({ coupon_id }) => coupon_id === choice?.coupon?.coupon_id) ?? null;
  const discounts = choice ? { ...choice, coupon: chosenCoupon } : bestDiscounts(price, coupons, totalPoint);
  const { coupon, point } = discountsAt(price, discounts, totalPoint);
  /**
   * The other type of call is shown with the same coupon. Below the coupon's minimum it has its own best discounts, which
   * it would get if it were selected.
   */
  const discountsFor = (otherPrice: number) =>
    !choice && coupon && usableCoupons([coupon], otherPrice).length === 0
      ? bestDiscounts(otherPrice, coupons, totalPoint)
      : discounts;
  return {
    card: chosenCard ?? cards[0],
    coupon,
    point,
    totalPoint,
    couponCount: usableCoupons(coupons, price).length,
    discountOf: (otherPrice: number) => discountsAt(otherPrice, discountsFor(otherPrice), totalPoint).discountAmount,
  };
}
export type PaymentPlan = ReturnType<typeof planFor>;

/** Whether a discount could not be loaded. Stays true while it is tried again: the full price stands there meanwhile. */
function useHasFailed({ data, isLoadingError }: Pick<QueryState<unknown>, 'data' | 'isLoadingError'>) {
  const [hasFailed, setHasFailed] = useState(false);
  const isMissing = data === undefined && (isLoadingError || hasFailed);
  if (isMissing !== hasFailed) setHasFailed(isMissing);
  return isMissing;
}

/**
 * How a call is paid: as cheaply as possible, until the user selects something else. The plan is undefined until the
 * price, the cards, the coupons and the points have loaded: without one of them the user could pay too much. If coupons
 * or points cannot be loaded, the plan does without them. `unpaidRide`: the last ride, which takes its coupon and points
 * only when it is paid.
 */
export function usePaymentPlan(price: number, unpaidRide?: DrivingAgentCallRecord) {
  const cards = useQuery(paymentQuery.cardList());
  const { couponQuery } = usePaymentCoupon();
  const { pointQuery } = usePaymentPoint();
  const isCouponMissing = useHasFailed(couponQuery);
  const isPointMissing = useHasFailed(pointQuery);
  const coupons = isCouponMissing ? [] : couponQuery.data;
  const totalPoint = isPointMissing ? 0 : pointQuery.data;
  const [choice, setChoice] = useState<PaymentChoice>();
  const hasLoaded = !!cards.data && !!coupons && totalPoint !== undefined;
  const paymentData: PaymentData | undefined = hasLoaded
    ? {
        cards: cards.data,
        coupons: coupons.filter(({ coupon_id }) => coupon_id !== unpaidRide?.couponId),
        totalPoint: Math.max(0, totalPoint - (unpaidRide?.pointAmount ?? 0)),
      }
    : undefined;
  const plan = paymentData && price > 0 ? planFor(price, paymentData, choice) : undefined;
  const missingDiscounts = [
    ...(isCouponMissing ? [{ errorSubject: '쿠폰을', query: couponQuery }] : []),
    ...(isPointMissing ? [{ errorSubject: '포인트를', query: pointQuery }] : []),
  ];
  const choosePayment = () =>
    push('SelectPaymentMethod', {
      submitButtonText: '적용하기',
      serviceName: '대리 호출',
      paymentAmount: price,
      selectedCard: plan?.card,
      selectedCoupon: plan?.coupon,
      usedPoint: plan?.point,
      onSubmit: (selection) => {
        setChoice({ card: selection.card, coupon: selection.coupon, isUsePoint: selection.point > 0 });
        goBack();
      },
    });
  return { cards, plan, missingDiscounts, choosePayment: plan && choosePayment };
}
