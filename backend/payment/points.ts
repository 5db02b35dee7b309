import type { ApiPayloadEnvelope } from '@/api/envelopes';
import type { PointExpiryRecord, PointHistoryRecord } from '@/api/rest/point.types';
import { dateArray, KOREA_OFFSET } from '../day';
import { get } from '../route';
import type { World } from '../world';
import { expirePoints } from './expiry';

const listReply = <Row>(payload: Row[]): ApiPayloadEnvelope<Row[]> => ({ success: true, payload });

const pointsOf = (world: World) => {
  expirePoints(world);
  return world.payment;
};

export const pointRoutes = [
  get(
    '/api/newcar/v1/point/:account_id',
    ({ world, requireAccount }): ApiPayloadEnvelope<{ amount: number }> => ({
      success: true,
      payload: { amount: pointsOf(world).points[requireAccount().id] ?? 0 },
    }),
  ),
  /** The times of the history are in Korean time. */
  get('/api/newcar/v1/point/:account_id/list', ({ world, requireAccount }) => {
    const { id } = requireAccount();
    const ownEntries = pointsOf(world).pointHistory.filter(({ accountId }) => accountId === id);
    return listReply<PointHistoryRecord>(
      ownEntries.map(({ accountId: _, at, ...entry }) => ({
        create_dt: dateArray(new Date(at.getTime() + KOREA_OFFSET)),
        ...entry,
      })),
    );
  }),
  /** The times at which points expire are in UTC, unlike those of the history. */
  get('/api/newcar/v1/point/:account_id/expired', ({ world, requireAccount }) => {
    const { id } = requireAccount();
    const ownEntries = pointsOf(world).expiringPoints.filter(
      ({ accountId, balance }) => accountId === id && balance > 0,
    );
    return listReply<PointExpiryRecord>(ownEntries.map(({ at, balance }) => ({ expire_dt: dateArray(at), balance })));
  }),
];
