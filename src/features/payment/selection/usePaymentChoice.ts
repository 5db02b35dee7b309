import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import type { CouponRecord } from '@/api/rest/coupon.types';
import type { CreditCardRecord } from '../cards/paymentApi';
import { paymentQuery } from '../cards/queries';
import { usePaymentCoupon } from '../coupons/usePaymentCoupon';
import { usePaymentPoint } from '../points/queries';
import { openCardScanner } from '../scanner/openCardScanner';
import { billOf, isLargestCoupon, presentCoupon, usableCoupons, withCoupon, withPointToggled } from './discounts';

/** The user's choice: the card to charge, and the discounts. */
export type PaymentSelection = { card: CreditCardRecord; coupon: CouponRecord | null; point: number };

export type PaymentParams = {
  /** In won, before the discounts. */
  paymentAmount: number;
  selectedCard?: CreditCardRecord;
  selectedCoupon?: CouponRecord | null;
  /** Any other number than 0 turns points on. */
  usedPoint?: number;
};

const includesCard = (cards: CreditCardRecord[], card: CreditCardRecord) =>
  cards.some(({ cardUid }) => cardUid === card.cardUid);

/** The selected card, from the latest list. If the list no longer has it, the first card replaces it. */
function useCardChoice(selectedCard?: CreditCardRecord) {
  const cards = useQuery(paymentQuery.cardList());
  /** `null`: the slide that registers a card. */
  const [cardUid, setCardUid] = useState<string | null | undefined>(selectedCard?.cardUid);
  /** The cards from before the user went to register one here. A new card then becomes the selected one. */
  const [previousCards, setPreviousCards] = useState<CreditCardRecord[]>();
  const newCard = previousCards && cards.data?.find((card) => !includesCard(previousCards, card));
  if (newCard) {
    setPreviousCards(undefined);
    setCardUid(newCard.cardUid);
  }
  return {
    cards,
    card: cardUid === null ? undefined : (cards.data?.find((card) => card.cardUid === cardUid) ?? cards.data?.[0]),
    setCard: (card?: CreditCardRecord) => setCardUid(card?.cardUid ?? null),
    registerCard: () => {
      setPreviousCards(cards.data);
      return openCardScanner();
    },
  };
}

/** Card, coupon and points for one payment, and the amounts that result from them. */
export function usePaymentChoice({ paymentAmount, selectedCard, selectedCoupon = null, usedPoint = 0 }: PaymentParams) {
  const { couponList, couponQuery } = usePaymentCoupon();
  const { totalPoint, pointQuery } = usePaymentPoint();
  const [choice, setDiscounts] = useState({ coupon: selectedCoupon, isUsePoint: usedPoint !== 0 });
  const usableCouponList = couponList && usableCoupons(couponList, paymentAmount);
  // The coupon may have ended since it was chosen, at midnight for example.
  const discounts = { ...choice, coupon: presentCoupon(choice.coupon, usableCouponList) };
  return {
    ...useCardChoice(selectedCard),
    ...discounts,
    ...billOf(discounts, paymentAmount, totalPoint),
    couponQuery,
    usableCouponList,
    isMostDiscountCoupon: !!usableCouponList && isLargestCoupon(discounts, usableCouponList),
    /** False while points are switched on but their balance has not loaded: `amountDue` leaves them out. */
    isAmountKnown: !discounts.isUsePoint || totalPoint !== undefined,
    setCoupon: (coupon: CouponRecord | null) => setDiscounts((current) => withCoupon(current, coupon, paymentAmount)),
    totalPoint,
    pointQuery,
    togglePoint: () => setDiscounts((current) => withPointToggled(current, paymentAmount)),
  };
}
