import type { DriverRecord, DrivingAgentCallData, DrivingAgentCallRecord } from '@/core/drivingAgentCall.types';
import type { UsageDetailRecord } from '../drivingAgentApi.types';
import { serverNow } from '../serverTime';
import { isUnpaid } from './callStatus';

/** What the server tells of a call, by type. */
export type CallMessages = {
  /** Comes first on every connection: the call as it is, or nothing. */
  INITIAL: DrivingAgentCallData;
  DRIVER_DISPATCHED: DriverRecord;
  STARTED_DRIVING: { drivingStartedAt: string };
  /** The drive has ended. `cardId`: the card of another try. */
  STARTED_PAYMENT: { drivingCompletedAt: string; cardId?: string };
  COMPLETED_PAYMENT: { cardId: string; cardName: string };
  FAILED_PAYMENT: { resultMessage?: string };
  /** The driver has given up, another one is looked for. */
  REAPPLIED: unknown;
  /** No driver was found in time. */
  CALL_EXPIRED: { expiredCount: number; isOverExpirationLimit: boolean };
  CALL_CANCELED: unknown;
};
export type CallMessage = {
  [Type in keyof CallMessages]: { type: Type; payload: CallMessages[Type] };
}[keyof CallMessages];

type Rules = {
  [Type in keyof CallMessages]: (data: DrivingAgentCallData, news: CallMessages[Type]) => DrivingAgentCallData;
};

/** Only "INITIAL" brings a call. */
const changed = ({ call }: DrivingAgentCallData, changes: Partial<DrivingAgentCallRecord>) =>
  call && { ...call, ...changes };

const rules: Rules = {
  INITIAL: (_, data) => data,
  DRIVER_DISPATCHED: (data, driver) => ({ call: changed(data, { status: 'DISPATCH' }), driver }),
  STARTED_DRIVING: (data, { drivingStartedAt }) => ({
    ...data,
    call: changed(data, { status: 'DRIVING', drivingStartedAt }),
  }),
  STARTED_PAYMENT: (data, { drivingCompletedAt: completedAt, cardId }) => ({
    ...data,
    // Another try after a failed one begins with it too.
    call: changed(data, { status: 'COMPLETE', completedAt, paymentFailedAt: undefined, ...(cardId && { cardId }) }),
  }),
  COMPLETED_PAYMENT: (data, card) => ({ ...data, call: changed(data, { ...card, paidAt: serverNow() }) }),
  FAILED_PAYMENT: (data, { resultMessage }) => ({
    ...data,
    call: changed(data, { paymentFailedAt: serverNow() }),
    resultMessage,
  }),
  REAPPLIED: (data) => ({ call: changed(data, { status: 'APPLY' }) }),
  CALL_EXPIRED: (data, { expiredCount, isOverExpirationLimit }) => ({
    ...data,
    call: changed(data, { status: 'CANCEL' }),
    expirationCount: expiredCount,
    isOverExpirationLimit,
  }),
  CALL_CANCELED: (data) => ({ ...data, call: changed(data, { status: 'CANCEL_CALL' }) }),
};

/** What is known of the call after a message. */
export const after = (data: DrivingAgentCallData | undefined, { type, payload }: CallMessage) =>
  rules[type](data ?? {}, payload as never);

/** Whatever is no message of these types is ignored. */
export function readCallMessage(text: string): CallMessage | undefined {
  try {
    const { type, payload } = JSON.parse(text);
    return Object.hasOwn(rules, type) ? { type, payload: payload ?? {} } : undefined;
  } catch {
    return undefined;
  }
}

type Payment = Pick<DrivingAgentCallRecord, 'cardName' | 'paymentFailedAt' | 'paidAt'> & { cardId?: string };

/** What the connection would have told of the payment. */
export function missedPayment(call: DrivingAgentCallRecord, now: Payment): CallMessage[] {
  const { cardId = call.cardId, cardName, paidAt } = now;
  if (paidAt && !call.paidAt) return [{ type: 'COMPLETED_PAYMENT', payload: { cardId, cardName } }];
  return isUnpaid(now) && !isUnpaid(call) ? [{ type: 'FAILED_PAYMENT', payload: {} }] : [];
}

/** What the connection would have told of a call's end. */
export function missedMessages(call: DrivingAgentCallRecord, end: UsageDetailRecord): CallMessage[] {
  switch (end.status) {
    case 'CANCEL':
      return [{ type: 'CALL_EXPIRED', payload: { expiredCount: 1, isOverExpirationLimit: false } }];
    case 'CANCEL_CALL':
      return [{ type: 'CALL_CANCELED', payload: {} }];
    case 'COMPLETE':
    case 'COMPLETE_PAYMENT': {
      const hasArrived = call.status.startsWith('COMPLETE');
      const arrival = {
        type: 'STARTED_PAYMENT',
        payload: { drivingCompletedAt: end.completedAt ?? serverNow() },
      } as const;
      return [...(hasArrived ? [] : [arrival]), ...missedPayment(call, end)];
    }
    default:
      return [];
  }
}
