import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { combineQueries } from '@/api/combineQueries';
import type { CouponRecord } from '@/api/rest/coupon.types';
import { goBack, push } from '@/core/navigation';
import { paymentQuery, usePaymentCoupon, usePaymentPoint } from '@/features/payment/public';
import { type CreditCardRecord, usableCoupons } from '@/features/payment/shared';
import { bestDiscounts, type Discounts, discountsAt } from './prices';

type Chosen = Discounts & { card: CreditCardRecord };
type PaymentData = { cards: CreditCardRecord[]; coupons: CouponRecord[]; totalPoint: number };

function planFor(price: number, { cards, coupons, totalPoint }: PaymentData, chosen?: Chosen) {
  // On another phone, the chosen card may have been deleted since, and the chosen coupon used up.
  const chosenCard = cards.find(({ cardUid }) => cardUid === chosen?.card.cardUid);
  const chosenCoupon = coupons.find(({ coupon_id }) => coupon_id === chosen?.coupon?.coupon_id) ?? null;
  const discounts = chosen ? { ...chosen, coupon: chosenCoupon } : bestDiscounts(price, coupons, totalPoint);
  const { coupon, point } = discountsAt(price, discounts, totalPoint);
  return {
    card: chosenCard ?? cards[0],
    coupon,
    point,
    totalPoint,
    couponCount: usableCoupons(coupons, price).length,
    discountOf: (other: number) => discountsAt(other, discounts, totalPoint).discountAmount,
  };
}
export type PaymentPlan = ReturnType<typeof planFor>;

/**
 * How a call is paid: as cheaply as possible, until the user chooses something else. There is no plan before the price,
 * the cards, the coupons and the points are known: the user could pay too much.
 */
export function usePaymentPlan(price: number) {
  const paymentData = combineQueries({
    cards: useQuery(paymentQuery.cardList()),
    coupons: usePaymentCoupon().couponQuery,
    totalPoint: usePaymentPoint().pointQuery,
  });
  const [chosen, setChosen] = useState<Chosen>();
  const plan = paymentData.data && price > 0 ? planFor(price, paymentData.data, chosen) : undefined;
  const choose = () =>
    push('SelectPaymentMethod', {
      submitButtonText: '적용하기',
      serviceName: '대리 호출',
      paymentAmount: price,
      selectedCard: plan?.card,
      selectedCoupon: plan?.coupon,
      usedPoint: plan?.point,
      onSubmit: (selection) => {
        setChosen({ card: selection.card, coupon: selection.coupon, isUsePoint: selection.point > 0 });
        goBack();
      },
    });
  return { paymentData, plan, choose: plan && choose };
}
