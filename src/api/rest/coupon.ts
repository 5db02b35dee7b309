import { couponBaseApi } from '../clients';
import { couponRecord } from './coupon.types';
import { rows } from './shapes';
import { path, readBody } from './wire';

export const coupon = {
  getCouponList: (accountId: number) =>
    readBody(couponBaseApi.get(path`/v1/coupon/${accountId}`), { payload: rows(couponRecord) }),
  /** A refused code gives a reply without a payload, not an error. */
  postCoupon: (code: { account_id: string; coupon_id: string }) =>
    readBody(couponBaseApi.post('/v1/coupon', code, { allowsSuccessFalse: true }), {
      payload: (value: unknown) => value,
    }),
};
