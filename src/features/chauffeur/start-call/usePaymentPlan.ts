import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { goBack, push } from '@/core/navigation';
import { paymentQuery, usePaymentCoupon, usePaymentPoint } from '@/features/payment/public';
import { type CreditCardRecord, usableCoupons } from '@/features/payment/shared';
import { bestDiscounts, type Discounts, discountsAt, NO_DISCOUNTS } from './prices';

type Chosen = Discounts & { card: CreditCardRecord };

/** How a call is paid: by itself as cheaply as can be, until its owner chooses. */
export function usePaymentPlan(price: number) {
  const { data: cards } = useQuery(paymentQuery.cardList());
  const { couponList = [], isCouponListLoading } = usePaymentCoupon();
  const { totalPoint, isTotalPointLoading } = usePaymentPoint();
  const [chosen, setChosen] = useState<Chosen>();
  const isLoading = price === 0 || isCouponListLoading || isTotalPointLoading;
  const automatic = isLoading ? NO_DISCOUNTS : bestDiscounts(price, couponList, totalPoint);
  const discounts = chosen ?? automatic;
  const card = chosen?.card ?? cards?.[0];
  const { coupon, point } = discountsAt(price, discounts, totalPoint);

  return {
    card,
    coupon,
    point,
    totalPoint: totalPoint ?? 0,
    couponCount: usableCoupons(couponList, price).length,
    discountOf: (other: number) => discountsAt(other, discounts, totalPoint).discountAmount,
    choose: () =>
      push('SelectPaymentMethod', {
        submitButtonText: '적용하기',
        serviceName: '대리 호출',
        paymentAmount: price,
        selectedCard: card,
        selectedCoupon: coupon,
        usedPoint: point,
        onSubmit: (selection) => {
          setChosen({ card: selection.card, coupon: selection.coupon, isUsePoint: selection.point > 0 });
          goBack();
        },
      }),
  };
}
