import type { CouponRecord } from '@/api/rest/coupon.types';
import type { RegisteredCard } from '@/api/rest/payment.types';
import type { PointHistoryRecord } from '@/api/rest/point.types';
import type { CreditCardRecord } from '@/features/payment/cards/paymentApi';

type WithOwner = { accountId: number };

/** Neither the number nor the PIN is kept: `cardNumber` hides the middle of it. */
export type StoredCard = WithOwner & Pick<CreditCardRecord, 'cardUid' | 'cardName' | 'cardNumber'>;
/** A card of the earlier back end, which has a list of its own. */
export type EarlierCard = WithOwner & RegisteredCard;
export type StoredConsent = WithOwner & { agreementId: number; agreedAt: string };
export type StoredPoints = WithOwner & Omit<PointHistoryRecord, 'create_dt'> & { at: Date };
/** Points that expire: how many, and when. */
export type StoredExpiry = WithOwner & { balance: number; at: Date };
/** Without the remaining days, which are counted for each reply. */
export type StoredCoupon = WithOwner & Omit<CouponRecord, 'remain_days'>;
