import { koreanDay } from '../day';
import { accountIds, type SeedOptions } from '../worlds';
import type { EarlierCard, StoredCard, StoredConsent, StoredCoupon, StoredExpiry, StoredPoints } from './stored';

const coupons = (now: Date): StoredCoupon[] => [
  {
    accountId: accountIds.minjun,
    coupon_id: 'DA10KAVRIN202612',
    coupon_name: '대리운전 첫 호출 할인',
    amt: 10_000,
    restriction_amt: 15_000,
    start_date: koreanDay(now, -10),
    expire_date: koreanDay(now, 4),
    coupon_status: 'N',
    service_type: 'DA',
    memo: '대리호출에서만 쓸 수 있어요.\r\n다른 쿠폰과 함께 쓸 수 없어요.',
  },
  {
    accountId: accountIds.minjun,
    coupon_id: 'WELCOMEKAVRIN001',
    coupon_name: '가입 축하 쿠폰',
    amt: 3000,
    restriction_amt: 0,
    start_date: koreanDay(now, -20),
    expire_date: koreanDay(now, 40),
    coupon_status: 'N',
    service_type: 'ALL',
  },
];

export const seedPayment = ({ now }: SeedOptions) => ({
  cards: [] as StoredCard[],
  /** The number in the id of the card that was registered last. It only grows: a deleted card's id is never used again. */
  lastCardNumber: 7000,
  earlierCards: [] as EarlierCard[],
  /** The consents that accounts have given to register a card. */
  consents: [] as StoredConsent[],
  /** The accounts that have nothing to agree to when they register a card. */
  accountsWithoutAgreements: [] as number[],
  /** Points by account; an account that is missing has none. */
  points: { [accountIds.minjun]: 2300 } as Record<number, number>,
  /** Newest first. */
  pointHistory: [] as StoredPoints[],
  /** In the order in which they expire. */
  expiringPoints: [] as StoredExpiry[],
  coupons: coupons(now),
});
