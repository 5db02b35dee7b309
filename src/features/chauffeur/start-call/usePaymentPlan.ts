import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { combineQueries } from '@/api/combineQueries';
import type { CouponRecord } from '@/api/rest/coupon.types';
import { goBack, push } from '@/core/navigation';
import { paymentQuery, usePaymentCoupon, usePaymentPoint } from '@/features/payment/public';
import { type CreditCardRecord, usableCoupons } from '@/features/payment/shared';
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
  return {
    card: chosenCard ?? cards[0],
    coupon,
    point,
    totalPoint,
    couponCount: usableCoupons(coupons, price).length,
    discountOf: (otherPrice: number) => discountsAt(otherPrice, discounts, totalPoint).discountAmount,
  };
}
export type PaymentPlan = ReturnType<typeof planFor>;

/**
 * How a call is paid: as cheaply as possible, until the user selects something else. The plan is undefined until the
 * price, the cards, the coupons and the points have loaded: without one of them the user could pay too much.
 */
export function usePaymentPlan(price: number) {
  const paymentData = combineQueries({
    cards: useQuery(paymentQuery.cardList()),
    coupons: usePaymentCoupon().couponQuery,
    totalPoint: usePaymentPoint().pointQuery,
  });
  const [choice, setChoice] = useState<PaymentChoice>();
  const plan = paymentData.data && price > 0 ? planFor(price, paymentData.data, choice) : undefined;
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
  return { paymentData, plan, choosePayment: plan && choosePayment };
}
