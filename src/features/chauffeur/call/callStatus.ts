import type { DrivingAgentCallRecord, DrivingAgentCallStatus } from '@/core/drivingAgentCall.types';

const LIVE: readonly unknown[] = ['APPLY', 'DISPATCH', 'DRIVING'] satisfies DrivingAgentCallStatus[];

/** A driver is looked for, on the way or driving. */
export const isLive = (status?: DrivingAgentCallStatus | null) => LIVE.includes(status);

type Paid = Pick<DrivingAgentCallRecord, 'paymentFailedAt' | 'paidAt'>;
export const isUnpaid = (call?: Paid) => !!call?.paymentFailedAt && !call.paidAt;

/** Nothing more will be heard of it. */
export const isOver = ({ status, paidAt }: DrivingAgentCallRecord) =>
  status === 'CANCEL' || status === 'CANCEL_CALL' || !!paidAt;
