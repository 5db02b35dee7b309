import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { together } from '@/api/known';
import type { CouponRecord } from '@/api/rest/coupon.types';
import { goBack, push } from '@/core/navigation';
import { paymentQuery, usePaymentCoupon, usePaymentPoint } from '@/features/payment/public';
import { type CreditCardRecord, usableCoupons } from '@/features/payment/shared';
import { bestDiscounts, type Discounts, discountsAt } from './prices';

type Chosen = Discounts & { card: CreditCardRecord };
type Means = { cards: CreditCardRecord[]; coupons: CouponRecord[]; totalPoint: number };

function planFor(price: number, { cards, coupons, totalPoint }: Means, chosen?: Chosen) {
  // The chosen coupon may have been used up on another phone since.
  const left = coupons.find(({ coupon_id }) => coupon_id === chosen?.coupon?.coupon_id) ?? null;
  const discounts = chosen ? { ...chosen, coupon: left } : bestDiscounts(price, coupons, totalPoint);
  const { coupon, point } = discountsAt(price, discounts, totalPoint);
  return {
    card: chosen?.card ?? cards[0],
    coupon,
    point,
    totalPoint,
    couponCount: usableCoupons(coupons, price).length,
    discountOf: (other: number) => discountsAt(other, discounts, totalPoint).discountAmount,
  };
}
export type PaymentPlan = ReturnType<typeof planFor>;

/**
 * How a call is paid: by itself as cheaply as can be, until the user chooses. There is no plan before the price, the
 * cards, the coupons and the points are known: without one of them the call would cost more than it has to.
 */
export function usePaymentPlan(price: number) {
  const means = together({
    cards: useQuery(paymentQuery.cardList()),
    coupons: usePaymentCoupon().couponQuery,
    totalPoint: usePaymentPoint().pointQuery,
  });
  const [chosen, setChosen] = useState<Chosen>();
  const plan = means.data && price > 0 ? planFor(price, means.data, chosen) : undefined;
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
  return { means, plan, choose: plan && choose };
}
