import type { DrivingAgentCallData } from '@/core/drivingAgentCall.types';
import { type CallMessage, dataAfter, missedMessages, readCallMessage } from './callMessages';

const call = { callId: 'call-1', status: 'APPLY', cardId: 'a', cardName: '신한', totalAmount: 20_000 };
const driver = { name: '오세진', phoneNumber: '010-7788-1200' };
const known = { call, expirationCount: 1, isOverExpirationLimit: false } as DrivingAgentCallData;
const limits = { expirationCount: 1, isOverExpirationLimit: false };
const message = (type: string, payload: object = {}) => ({ type, payload }) as CallMessage;

test.each<[CallMessage, object, before?: DrivingAgentCallData]>([
  [message('INITIAL', { driver }), { driver }],
  [message('DRIVER_DISPATCHED', driver), { call: { ...call, status: 'DISPATCH' }, driver }],
  [message('REAPPLIED'), { call }],
  [
    message('STARTED_DRIVING', { drivingStartedAt: 'then' }),
    { ...limits, call: { ...call, status: 'DRIVING', drivingStartedAt: 'then' } },
  ],
  [
    message('CALL_EXPIRED', { expiredCount: 2, isOverExpirationLimit: true }),
    { call: { ...call, status: 'CANCEL' }, expirationCount: 2, isOverExpirationLimit: true },
  ],
  [message('CALL_CANCELED'), { ...limits, call: { ...call, status: 'CANCEL_CALL' } }],
  [
    message('STARTED_PAYMENT', { drivingCompletedAt: 'then' }),
    { ...limits, call: { ...call, status: 'COMPLETE', completedAt: 'then' } },
  ],
  // The user tries another card: a refusal then concerns that card.
  [
    message('STARTED_PAYMENT', { drivingCompletedAt: 'then', cardId: 'b' }),
    { ...limits, call: { ...call, cardId: 'b', status: 'COMPLETE', completedAt: 'then' } },
  ],
  // While the next try runs, the payment no longer counts as failed.
  [
    message('STARTED_PAYMENT', { drivingCompletedAt: 'then' }),
    { ...limits, call: { ...call, status: 'COMPLETE', completedAt: 'then' } },
    dataAfter(known, message('FAILED_PAYMENT')),
  ],
  [
    message('COMPLETED_PAYMENT', { cardId: 'b', cardName: '현대' }),
    { ...limits, call: { ...call, cardId: 'b', cardName: '현대', paidAt: expect.any(String) } },
  ],
  [
    message('FAILED_PAYMENT', { resultMessage: '한도 초과' }),
    { ...limits, call: { ...call, paymentFailedAt: expect.any(String) }, resultMessage: '한도 초과' },
  ],
])('%j changes the data of the call to %j', (received, expected, before = known) => {
  expect(dataAfter(before, received)).toEqual(expected);
  // Only the first message of a connection brings a call.
  if (received.type !== 'INITIAL') expect(dataAfter(undefined, received).call).toBeUndefined();
});

test.each(['', 'ping', 'null', '{"payload":{}}', '{"type":"toString"}', '{"type":"SURGE","payload":{}}'])(
  'the text %j is ignored',
  (text) => expect(readCallMessage(text)).toBeUndefined(),
);

const driving = { status: 'DRIVING' } as never;
const arrived = { status: 'COMPLETE' } as never;
test.each<[call: never, end: object, missed: string[]]>([
  [driving, { status: 'COMPLETE', paidAt: 'then' }, ['STARTED_PAYMENT', 'COMPLETED_PAYMENT']],
  [arrived, { status: 'COMPLETE_PAYMENT', paidAt: 'then' }, ['COMPLETED_PAYMENT']],
  [arrived, { status: 'COMPLETE', paymentFailedAt: 'then' }, ['FAILED_PAYMENT']],
  [driving, { status: 'CANCEL_CALL' }, ['CALL_CANCELED']],
  [driving, { status: 'CANCEL' }, ['CALL_EXPIRED']],
  [driving, { status: 'DRIVING' }, []],
])('a call that was %j before a lost connection and is %j now: %j were missed', (before, end, missed) => {
  expect(missedMessages(before, end as never).map(({ type }) => type)).toEqual(missed);
});
