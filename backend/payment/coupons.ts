import type { ApiPayloadEnvelope } from '@/api/envelopes';
import type { CouponRecord } from '@/api/rest/coupon.types';
import { daysUntil, koreanDay } from '../day';
import { get, post } from '../route';
import { now, type World } from '../world';

/** The only code that brings a coupon, once for each account. */
export const COUPON_CODE = 'KAVRIN2026THANKS';

/** An account's coupons that can still be used. A coupon has 1 day left on its last day. */
export function couponsOf(world: World, ownerId: number): CouponRecord[] {
  const today = koreanDay(now(world));
  return world.payment.coupons
    .filter(({ accountId, coupon_status }) => accountId === ownerId && coupon_status !== 'Y')
    .map(({ accountId: _, ...coupon }) => ({ ...coupon, remain_days: daysUntil(coupon.expire_date, today) + 1 }))
    .filter(({ remain_days }) => remain_days > 0);
}

export const couponRoutes = [
  /** Without used and expired coupons: the app shows all that it gets. */
  get(
    '/api/newcar/v1/coupon/:account_id',
    ({ world, requireAccount }): ApiPayloadEnvelope<CouponRecord[]> => ({
      success: true,
      payload: couponsOf(world, requireAccount().id),
    }),
  ),
  /** A refused code has status 200 too, but no payload. */
  post(
    '/api/newcar/v1/coupon',
    ({ world, requireAccount, body }): { success: boolean; payload?: { coupon_id: string } } => {
      const { id: accountId } = requireAccount();
      const { coupon_id } = body as { coupon_id: string };
      const isUsed = world.payment.coupons.some(
        (coupon) => coupon.accountId === accountId && coupon.coupon_id === coupon_id,
      );
      if (coupon_id !== COUPON_CODE || isUsed) return { success: false };
      world.payment.coupons.unshift({
        accountId,
        coupon_id,
        coupon_name: '연말 감사 쿠폰',
        amt: 5000,
        restriction_amt: 20_000,
        start_date: koreanDay(now(world)),
        expire_date: koreanDay(now(world), 30),
        coupon_status: 'N',
        service_type: 'ALL',
        memo: '한 번에 한 장만 쓸 수 있어요.',
      });
      return { success: true, payload: { coupon_id } };
    },
  ),
];
