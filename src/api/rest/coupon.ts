import { couponBaseApi } from '../clients';
import type { CouponRecord } from './coupon.types';
import { path, readBody, record, rows } from './wire';

export const coupon = {
  getCouponList: (accountId: number) =>
    readBody(couponBaseApi.get(path`/v1/coupon/${accountId}`), { payload: rows<CouponRecord>() }),
  /** A refused code gives a reply without a payload, not an error. */
  postCoupon: (code: { account_id: string; coupon_id: string }) =>
    readBody(couponBaseApi.post('/v1/coupon', code, { allowsSuccessFalse: true }), record<{ payload?: unknown }>()),
};
