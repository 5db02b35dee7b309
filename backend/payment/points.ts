import type { ApiPayloadEnvelope } from '@/api/envelopes';
import type { PointExpiryRecord, PointHistoryRecord } from '@/api/rest/point.types';
import { dateArray, KOREA_OFFSET } from '../day';
import { get } from '../route';

const reply = <Row>(payload: Row[]): ApiPayloadEnvelope<Row[]> => ({ success: true, payload });

export const pointRoutes = [
  get(
    '/api/newcar/v1/point/:account_id',
    ({ world, requireAccount }): ApiPayloadEnvelope<{ amount: number }> => ({
      success: true,
      payload: { amount: world.payment.points[requireAccount().id] ?? 0 },
    }),
  ),
  /** The times of past entries are Korean… */
  get('/api/newcar/v1/point/:account_id/list', ({ world, requireAccount }) => {
    const { id } = requireAccount();
    const own = world.payment.pointHistory.filter(({ accountId }) => accountId === id);
    return reply<PointHistoryRecord>(
      own.map(({ accountId: _, at, ...entry }) => ({
        create_dt: dateArray(new Date(at.getTime() + KOREA_OFFSET)),
        ...entry,
      })),
    );
  }),
  /** …but the times at which points expire are in UTC. */
  get('/api/newcar/v1/point/:account_id/expired', ({ world, requireAccount }) => {
    const { id } = requireAccount();
    const own = world.payment.expiringPoints.filter(({ accountId }) => accountId === id);
    return reply<PointExpiryRecord>(own.map(({ at, balance }) => ({ expire_dt: dateArray(at), balance })));
  }),
];
