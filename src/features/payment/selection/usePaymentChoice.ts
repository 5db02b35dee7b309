import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import type { CouponRecord } from '@/api/rest/coupon.types';
import type { CreditCardRecord } from '../cards/paymentApi';
import { paymentQuery } from '../cards/queries';
import { usePaymentCoupon } from '../coupons/usePaymentCoupon';
import { usePaymentPoint } from '../points/queries';
import { billOf, isLargest, usableCoupons, withCoupon, withPointToggled } from './discounts';

/** The user's choice: the card to charge, and the discounts. */
export type PaymentSelection = { card: CreditCardRecord; coupon: CouponRecord | null; point: number };

export type PaymentAsked = {
  /** In won, before the discounts. */
  paymentAmount: number;
  selectedCard?: CreditCardRecord;
  selectedCoupon?: CouponRecord | null;
  /** Any other number than 0 turns points on. */
  usedPoint?: number;
};

const has = (cards: CreditCardRecord[], wanted: CreditCardRecord) =>
  cards.some(({ cardUid }) => cardUid === wanted.cardUid);

/** The chosen card, from the present list. If the chosen card no longer exists, the first one replaces it. */
function useCardChoice(selectedCard?: CreditCardRecord) {
  const cards = useQuery(paymentQuery.cardList());
  /** `null`: the slide that registers a card. */
  const [cardUid, setCardUid] = useState<string | null | undefined>(selectedCard?.cardUid);
  const [cached] = useState(cards.data);
  const [seen, setSeen] = useState<CreditCardRecord[]>();
  if (cards.data && cards.isFetchedAfterMount && cards.data !== seen) {
    setSeen(cards.data);
    // A card that the user registers meanwhile is chosen. A card that was only missing in the cache is not, unless the
    // user is at the slide that registers a card.
    const before = seen ?? (cardUid === null ? cached : undefined);
    const added = before && cards.data.find((card) => !has(before, card));
    if (added) setCardUid(added.cardUid);
  }
  return {
    cards,
    card: cardUid === null ? undefined : (cards.data?.find((card) => card.cardUid === cardUid) ?? cards.data?.[0]),
    setCard: (card?: CreditCardRecord) => setCardUid(card?.cardUid ?? null),
  };
}

/** Card, coupon and points for one payment, and the amounts that result from them. */
export function usePaymentChoice({ paymentAmount, selectedCard, selectedCoupon = null, usedPoint = 0 }: PaymentAsked) {
  const { couponList, couponQuery } = usePaymentCoupon();
  const { totalPoint, pointQuery } = usePaymentPoint();
  const [discounts, setDiscounts] = useState({ coupon: selectedCoupon, isUsePoint: usedPoint !== 0 });
  const usable = couponList && usableCoupons(couponList, paymentAmount);
  return {
    ...useCardChoice(selectedCard),
    ...discounts,
    ...billOf(discounts, paymentAmount, totalPoint),
    couponQuery,
    usable,
    isMostDiscountCoupon: !!usable && isLargest(discounts, usable),
    /** False while the points are switched on but not known yet: the bill would leave them out. */
    isBilled: !discounts.isUsePoint || totalPoint !== undefined,
    setCoupon: (coupon: CouponRecord | null) => setDiscounts((now) => withCoupon(now, coupon, paymentAmount)),
    totalPoint,
    pointQuery,
    togglePoint: () => setDiscounts((now) => withPointToggled(now, paymentAmount)),
  };
}
