import type { DrivingAgentCallRecord, DrivingAgentCallStatus } from '@/core/drivingAgentCall.types';

const LIVE: readonly unknown[] = ['APPLY', 'DISPATCH', 'DRIVING'] satisfies DrivingAgentCallStatus[];

/** Whether a driver is being looked for, is on the way or is driving. */
export const isLive = (status?: DrivingAgentCallStatus | null) => LIVE.includes(status);

/** The server may call the search for a driver "WAIT" too. The event stream opens by itself only for a live call. */
export const isUnderWay = (status?: DrivingAgentCallStatus | null) => isLive(status) || status === 'WAIT';

type PaymentTimes = Pick<DrivingAgentCallRecord, 'paymentFailedAt' | 'paidAt'>;
/** Whether a payment has failed and none has succeeded since. While a payment runs, the call does not count as unpaid. */
export const isUnpaid = (call?: PaymentTimes) => !!call?.paymentFailedAt && !call.paidAt;

/** Whether the server will send no more messages about the call. */
export const isOver = ({ status, paidAt }: DrivingAgentCallRecord) =>
  status === 'CANCEL' || status === 'CANCEL_CALL' || !!paidAt;
