import type { DrivingAgentCallStatus } from '@/core/drivingAgentCall.types';
import { addCommas } from '@/core/format';
import { isUnpaid } from '../call/callStatus';
import type { UsageRecord } from '../drivingAgentApi.types';

const CANCELLED: readonly DrivingAgentCallStatus[] = ['CANCEL', 'CANCEL_CALL'];
export const isCancelled = ({ status }: Pick<UsageRecord, 'status'>) => CANCELLED.includes(status);

type EndedCall = Pick<UsageRecord, 'status' | 'canceledAt' | 'completedAt' | 'paymentFailedAt' | 'paidAt'>;
/** The time at which a call has ended; for an unpaid call, the time at which its payment has failed. */
export function endTimeOf(call: EndedCall) {
  if (isUnpaid(call)) return call.paymentFailedAt;
  return isCancelled(call) ? call.canceledAt : call.completedAt;
}

/** A departure that was set by dragging the map often has no name. */
export const placeText = (place: UsageRecord['startLocation']) => place?.name || place?.address || '-';
export const kilometresText = (metres?: number | null) => (metres ? `${addCommas(metres / 1000)}km` : '-');
