import type { CouponRecord } from '@/api/rest/coupon.types';
import type { RegisteredCard } from '@/api/rest/payment.types';
import type { PointHistoryRecord } from '@/api/rest/point.types';
import type { CreditCardRecord } from '@/features/payment/cards/paymentApi';

type Owned = { accountId: number };

/** Neither the number nor the PIN is kept: `cardNumber` hides the middle of it. */
export type StoredCard = Owned & Pick<CreditCardRecord, 'cardUid' | 'cardName' | 'cardNumber'>;
/** A card of the earlier back end, which has a list of its own. */
export type EarlierCard = Owned & RegisteredCard;
export type StoredConsent = Owned & { agreementId: number; agreedAt: string };
export type StoredPoints = Owned & Omit<PointHistoryRecord, 'create_dt'> & { at: Date };
export type StoredExpiry = Owned & { balance: number; at: Date };
/** The remaining days are counted for each reply. */
export type StoredCoupon = Owned & Omit<CouponRecord, 'remain_days'>;
