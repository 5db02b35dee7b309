import type { DrivingAgentCallRecord, DrivingAgentCallStatus } from '@/core/drivingAgentCall.types';

const LIVE: readonly unknown[] = ['APPLY', 'DISPATCH', 'DRIVING'] satisfies DrivingAgentCallStatus[];

/** Whether a driver is being looked for, is on the way or is driving. */
export const isLive = (status?: DrivingAgentCallStatus | null) => LIVE.includes(status);

type Paid = Pick<DrivingAgentCallRecord, 'paymentFailedAt' | 'paidAt'>;
export const isUnpaid = (call?: Paid) => !!call?.paymentFailedAt && !call.paidAt;

/** Whether the server will send no more messages about the call. */
export const isOver = ({ status, paidAt }: DrivingAgentCallRecord) =>
  status === 'CANCEL' || status === 'CANCEL_CALL' || !!paidAt;
