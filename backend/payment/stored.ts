import type { CouponRecord } from '@/api/rest/coupon.types';
import type { RegisteredCard } from '@/api/rest/payment.types';
import type { PointHistoryRecord } from '@/api/rest/point.types';
import type { CreditCardRecord } from '@/features/payment/cards/paymentApi';

type Owned = { accountId: number };

/** Neither the number nor the PIN is kept: `cardNumber` hides the middle of it. */
export type StoredCard = Owned & Pick<CreditCardRecord, 'cardUid' | 'cardName' | 'cardNumber'>;
/** A card of the earlier back end, which knows nothing of the others. */
export type EarlierCard = Owned & RegisteredCard;
export type StoredConsent = Owned & { agreementId: number; agreedAt: string };
export type StoredPoints = Owned & Omit<PointHistoryRecord, 'create_dt'> & { at: Date };
export type StoredExpiry = Owned & { balance: number; at: Date };
/** The days that remain are counted when it is asked for. */
export type StoredCoupon = Owned & Omit<CouponRecord, 'remain_days'>;
