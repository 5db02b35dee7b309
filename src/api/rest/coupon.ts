import { couponBaseApi } from '../clients';
import type { ApiPayloadEnvelope } from '../envelopes';
import type { CouponRecord } from './coupon.types';
import { body, path } from './wire';

export const coupon = {
  getCouponList: (accountId: number) =>
    body<ApiPayloadEnvelope<CouponRecord[]>>(couponBaseApi.get(path`/v1/coupon/${accountId}`)),
  /** A refused code is a reply without a payload, no error. */
  postCoupon: (code: { account_id: string; coupon_id: string }) =>
    body<ApiPayloadEnvelope<unknown>>(couponBaseApi.post('/v1/coupon', code, { mayAnswerNo: true })),
};
