import type { CouponRecord } from '@/api/rest/coupon.types';
import { koreanDay } from '../day';
import { people, type Start } from '../worlds';

const coupons = (now: Date): (CouponRecord & { accountId: number })[] => [
  {
    accountId: people.minjun,
    coupon_id: 'DA10KAVRIN202612',
    coupon_name: '대리운전 첫 호출 할인',
    amt: 10_000,
    restriction_amt: 15_000,
    start_date: koreanDay(now, -10),
    expire_date: koreanDay(now, 4),
    remain_days: 4,
    coupon_status: 'N',
    service_type: 'DA',
    memo: '대리호출에서만 쓸 수 있어요.\n다른 쿠폰과 함께 쓸 수 없어요.',
  },
  {
    accountId: people.minjun,
    coupon_id: 'WELCOMEKAVRIN001',
    coupon_name: '가입 축하 쿠폰',
    amt: 3000,
    restriction_amt: 0,
    start_date: koreanDay(now, -20),
    expire_date: koreanDay(now, 40),
    remain_days: 40,
    coupon_status: 'N',
    service_type: 'ALL',
  },
];

export const seedPayment = ({ now }: Start) => ({
  /** Points by account; who is not in it has none. */
  points: { [people.minjun]: 2300 } as Record<number, number>,
  coupons: coupons(now),
});
