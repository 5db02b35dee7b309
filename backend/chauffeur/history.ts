import type { UsageDetailRecord, UsageRecord } from '@/features/chauffeur/drivingAgentApi.types';
import { httpError } from '../httpError';
import { get, type RequestContext } from '../route';
import { requireRider } from './requireRider';
import type { StoredCall } from './stored';

const BASE = '/api/platform/v2/driving-agent';

/** Newest first. */
function findOwnCalls(context: RequestContext) {
  const { accountId } = requireRider(context);
  return context.world.chauffeur.calls.filter((call) => call.accountId === accountId);
}

const usageRecordOf = (call: StoredCall): UsageRecord => ({
  callId: call.callId,
  status: call.status,
  startLocation: call.startLocation,
  stopLocations: call.stopLocations,
  endLocation: call.endLocation,
  cardName: call.cardName,
  paymentAmount: call.paymentAmount,
  canceledAt: call.canceledAt,
  completedAt: call.completedAt,
  paymentFailedAt: call.paymentFailedAt,
});

export const historyRoutes = [
  get(`${BASE}/calls`, (context) => {
    const [page, size] = [Number(context.query.page), Number(context.query.size)];
    // The call that is under way comes first.
    return {
      success: true,
      payload: findOwnCalls(context)
        .slice(page * size, (page + 1) * size)
        .map(usageRecordOf),
    };
  }),
  get(`${BASE}/calls/:callId`, (context) => {
    const call = findOwnCalls(context).find(({ callId }) => callId === context.params.callId);
    if (!call) throw httpError(404, 'no such call');
    const { distance, totalAmount, discountAmount, paidAt } = call;
    const { callId: _, stopLocations: __, ...usageFields } = usageRecordOf(call);
    const payload: UsageDetailRecord = { ...usageFields, distance, totalAmount, discountAmount, paidAt };
    return { success: true, payload };
  }),
  /** The places of arrival of the latest rides. Several rides may have led to the same place. */
  get(`${BASE}/locations/ARRIVAL`, (context) => {
    const arrivals = findOwnCalls(context).flatMap(({ status, endLocation }) =>
      status === 'COMPLETE' ? [endLocation] : [],
    );
    return { success: true, payload: { locations: arrivals.slice(0, Number(context.query.limit)) } };
  }),
];
