import { drivingAgentBaseApi, serverAnswered } from '@/api/clients';
import { loadProfile } from '@/api/queries/profile';
import { queryClient } from '@/api/queryClient';
import { retryUntilAnswered } from '@/api/recovery';
import { DRIVING_AGENT_SSE, state, USER_ACCESS_TOKEN } from '@/core/atoms';
import type { DrivingAgentCallRecord } from '@/core/drivingAgentCall.types';
import { createSessionCheck } from '@/core/session';
import { withTimeout } from '@/core/withTimeout';
import { createEmitter } from '@/platform/emitter';
import { eventStream } from '@/platform/eventStream';
import { usageDetail } from '../usage/usageDetail';
import { type CallMessage, dataAfter, missedMessages, missedPayment, readCallMessage } from './callMessages';
import { isOver } from './callStatus';
import { lastingStream } from './lastingStream';

const EVENT = 'drivingAgent';

const messages = createEmitter<CallMessage>();
/** Calls a listener with each message about the call, after the call's data have changed. */
export const onCallMessage = messages.on;

/** The call as it is known at this moment. */
export const knownCall = () => state.get(DRIVING_AGENT_SSE).data?.call;

/** Milliseconds within which a working connection has sent its first message. */
const FIRST_MESSAGE_LIMIT = 5000;

/** The call. If it is not known yet, waits for the connection's first message; undefined if none comes. */
export async function waitForCall() {
  const firstMessage = () =>
    new Promise<void>((received) => {
      const off = onCallMessage(() => {
        off();
        received();
      });
    });
  if (!knownCall()) await withTimeout(firstMessage, FIRST_MESSAGE_LIMIT, undefined);
  return knownCall();
}

export function takeCallMessage(message: CallMessage) {
  const known = knownCall();
  // The server has no running call any more: the known one has ended while the connection was lost.
  if (message.type === 'INITIAL' && !message.payload.call && known) return learnEnd(known);
  const { eventSource, data } = state.get(DRIVING_AGENT_SSE);
  state.set(DRIVING_AGENT_SSE, { eventSource, data: dataAfter(data, message) });
  messages.emit(message);
  const { call } = message.type === 'INITIAL' ? message.payload : {};
  // The payment may have ended while the connection was lost.
  if (call && call.callId === known?.callId) missedPayment(known, call).forEach(takeCallMessage);
  if (message.type === 'COMPLETED_PAYMENT' || message.type === 'CALL_CANCELED') stopListening();
}

/** After the last message, which may come on any screen: closes the connection, but keeps the data for the receipt. */
function stopListening() {
  const { eventSource, data } = state.get(DRIVING_AGENT_SSE);
  eventSource?.close();
  state.set(DRIVING_AGENT_SSE, { data });
}

/** Finds out how a call has ended whose end the connection has missed. */
function learnEnd(call: DrivingAgentCallRecord) {
  if (isOver(call)) return;
  const isSameSession = createSessionCheck();
  const isWanted = () => isSameSession() && knownCall()?.callId === call.callId;
  void retryUntilAnswered(async () => {
    const { payload } = await queryClient.fetchQuery(usageDetail(call.callId));
    if (isWanted()) missedMessages(call, payload).forEach(takeCallMessage);
  }, isWanted);
}

/** The latest attempt to connect. Older ones that wait for the end of an outage stop, also after `closeConnection`. */
let latest = {};

/** Follows the account's call with a new connection: an old one would not report a new call. */
export async function initializeConnection() {
  latest = {};
  const mine = latest;
  const isSameSession = createSessionCheck();
  await retryUntilAnswered(
    async () => {
      const profile = await loadProfile();
      if (profile && isSameSession()) connect(profile.accountId);
    },
    () => isSameSession() && latest === mine,
  );
}

function connect(accountId: number) {
  const address = drivingAgentBaseApi.getUri({ url: '/v1/sse/stream', params: { id: accountId, event: EVENT } });
  const { eventSource: former, data } = state.get(DRIVING_AGENT_SSE);
  former?.close();
  const eventSource = lastingStream(
    // The user may have signed in again since the last connection.
    () => eventStream.open(address, { Authorization: `Bearer ${state.get(USER_ACCESS_TOKEN)}` }),
    EVENT,
    (text) => {
      serverAnswered.emit();
      const message = readCallMessage(text);
      if (message) takeCallMessage(message);
    },
  );
  state.set(DRIVING_AGENT_SSE, { eventSource, data });
}

/** Follows a new call, after dropping the data of the last one. */
export function followNewCall() {
  closeConnection();
  return initializeConnection();
}

/** Shows a price that the server has just accepted, until the connection reports it. */
export function followNewPrice(totalAmount: number) {
  const { eventSource, data } = state.get(DRIVING_AGENT_SSE);
  if (data?.call) state.set(DRIVING_AGENT_SSE, { eventSource, data: { ...data, call: { ...data.call, totalAmount } } });
  return initializeConnection();
}

/** Closes the connection and drops the data of the call. */
export function closeConnection() {
  latest = {};
  state.get(DRIVING_AGENT_SSE).eventSource?.close();
  state.set(DRIVING_AGENT_SSE, {});
}

/** For the call's last screen when it closes: closes the connection, but not before a running payment has ended. */
export function leaveCall() {
  const left = knownCall();
  if (left?.status !== 'COMPLETE' || left.paidAt || left.paymentFailedAt) return closeConnection();
  const off = onCallMessage(() => {
    const known = knownCall();
    if (known?.callId === left.callId && !known.paidAt) return;
    off();
    if (known?.callId === left.callId) closeConnection();
  });
}
