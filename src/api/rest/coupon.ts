import { couponBaseApi } from '../clients';
import type { CouponRecord } from './coupon.types';
import { body, list, path, record } from './wire';

export const coupon = {
  getCouponList: (accountId: number) =>
    body(couponBaseApi.get(path`/v1/coupon/${accountId}`), { payload: list<CouponRecord>() }),
  /** A refused code gives a reply without a payload, not an error. */
  postCoupon: (code: { account_id: string; coupon_id: string }) =>
    body(couponBaseApi.post('/v1/coupon', code, { mayAnswerNo: true }), record<{ payload?: unknown }>()),
};
