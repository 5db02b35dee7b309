import type { ApiPayloadEnvelope } from '@/api/envelopes';
import type { CouponRecord } from '@/api/rest/coupon.types';
import { localSettings } from '@/core/settings.types';
import { keyed } from '../gateway';
import { get } from '../route';

const { NEW_CAR_POINT_KEY } = localSettings('');

export const paymentRoutes = keyed('x-api-key', NEW_CAR_POINT_KEY, [
  get(
    '/api/newcar/v1/point/:account_id',
    ({ world, me }): ApiPayloadEnvelope<{ amount: number }> => ({
      success: true,
      payload: { amount: world.payment.points[me().id] ?? 0 },
    }),
  ),
  get('/api/newcar/v1/coupon/:account_id', ({ world, me }): ApiPayloadEnvelope<CouponRecord[]> => {
    const { id } = me();
    const own = world.payment.coupons.filter(({ accountId }) => accountId === id);
    return { success: true, payload: own.map(({ accountId: _, ...coupon }) => coupon) };
  }),
]);
