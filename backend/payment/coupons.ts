import type { ApiPayloadEnvelope } from '@/api/envelopes';
import type { CouponRecord } from '@/api/rest/coupon.types';
import { koreanDay } from '../day';
import { get, post } from '../route';
import { now } from '../world';

/** The one code that still brings somebody a coupon, once an account. */
export const COUPON_CODE = 'KAVRIN2026THANKS';

export const couponRoutes = [
  /** Without those that have been used, as without the expired ones: the app shows all that it is given. */
  get('/api/newcar/v1/coupon/:account_id', ({ world, me }): ApiPayloadEnvelope<CouponRecord[]> => {
    const { id } = me();
    const own = world.payment.coupons.filter(
      ({ accountId, coupon_status }) => accountId === id && coupon_status !== 'Y',
    );
    return { success: true, payload: own.map(({ accountId: _, ...coupon }) => coupon) };
  }),
  /** A refused code is answered like any other, only without a payload. */
  post('/api/newcar/v1/coupon', ({ world, me, body }): { success: boolean; payload?: { coupon_id: string } } => {
    const { id: accountId } = me();
    const { coupon_id } = body as { coupon_id: string };
    const isUsed = world.payment.coupons.some((one) => one.accountId === accountId && one.coupon_id === coupon_id);
    if (coupon_id !== COUPON_CODE || isUsed) return { success: false };
    world.payment.coupons.unshift({
      accountId,
      coupon_id,
      coupon_name: '연말 감사 쿠폰',
      amt: 5000,
      restriction_amt: 20_000,
      start_date: koreanDay(now(world)),
      expire_date: koreanDay(now(world), 30),
      remain_days: 30,
      coupon_status: 'N',
      service_type: 'ALL',
      memo: '한 번에 한 장만 쓸 수 있어요.',
    });
    return { success: true, payload: { coupon_id } };
  }),
];
