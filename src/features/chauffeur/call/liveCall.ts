import { answered, drivingAgentBaseApi } from '@/api/clients';
import { loadProfile } from '@/api/queries/profile';
import { queryClient } from '@/api/queryClient';
import { atLast } from '@/api/recovery';
import { DRIVING_AGENT_SSE, state, USER_ACCESS_TOKEN } from '@/core/atoms';
import type { DrivingAgentCallRecord } from '@/core/drivingAgentCall.types';
import { limit } from '@/core/limit';
import { thisSession } from '@/core/session';
import { eventStream } from '@/platform/eventStream';
import { signal } from '@/platform/signal';
import { usageDetail } from '../usage/usageDetail';
import { after, type CallMessage, missedMessages, missedPayment, readCallMessage } from './callMessages';
import { isOver } from './callStatus';
import { lastingStream } from './lastingStream';

const EVENT = 'drivingAgent';

const news = signal<CallMessage>();
/** News of the call, told once the call's data contain them. */
export const onCallMessage = news.on;

/** The call as it is known at this moment. */
export const knownCall = () => state.get(DRIVING_AGENT_SSE).data?.call;

/** Milliseconds in which a connection that works has said something. */
const FIRST_WORD = 5000;

/** The call, also when the user was quicker than the connection's first word; nothing if that does not come. */
export async function followedCall() {
  const firstWord = () =>
    new Promise<void>((heard) => {
      const off = onCallMessage(() => {
        off();
        heard();
      });
    });
  if (!knownCall()) await limit(firstWord, FIRST_WORD, undefined);
  return knownCall();
}

export function takeCallMessage(message: CallMessage) {
  const known = knownCall();
  // A connection that was lost meanwhile: the call has ended in some way.
  if (message.type === 'INITIAL' && !message.payload.call && known) return learnEnd(known);
  const { eventSource, data } = state.get(DRIVING_AGENT_SSE);
  state.set(DRIVING_AGENT_SSE, { eventSource, data: after(data, message) });
  news.tell(message);
  const { call } = message.type === 'INITIAL' ? message.payload : {};
  if (call && call.callId === known?.callId) missedPayment(known, call).forEach(takeCallMessage);
}

/** What became of a call of which the server tells nothing any more. */
function learnEnd(call: DrivingAgentCallRecord) {
  if (isOver(call)) return;
  const isSameSession = thisSession();
  const isWanted = () => isSameSession() && knownCall()?.callId === call.callId;
  void atLast(async () => {
    const { payload } = await queryClient.fetchQuery(usageDetail(call.callId));
    if (isWanted()) missedMessages(call, payload).forEach(takeCallMessage);
  }, isWanted);
}

/** The latest attempt to connect. One that an outage has delayed gives way to the next, and to a closing. */
let latest = {};

/** Follows the account's call from now on, by a new connection: an old one would not tell of a new call. */
export async function initializeConnection() {
  latest = {};
  const mine = latest;
  const isSameSession = thisSession();
  await atLast(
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
      answered.tell();
      const message = readCallMessage(text);
      if (message) takeCallMessage(message);
    },
  );
  state.set(DRIVING_AGENT_SSE, { eventSource, data });
}

/** Follows a new call. The data of the one before are dropped first. */
export function followNewCall() {
  closeConnection();
  return initializeConnection();
}

/** The price that the server has just taken, until the connection tells the same. */
export function followNewPrice(totalAmount: number) {
  const { eventSource, data } = state.get(DRIVING_AGENT_SSE);
  if (data?.call) state.set(DRIVING_AGENT_SSE, { eventSource, data: { ...data, call: { ...data.call, totalAmount } } });
  return initializeConnection();
}

/** Nothing is known of any call after it. */
export function closeConnection() {
  latest = {};
  state.get(DRIVING_AGENT_SSE).eventSource?.close();
  state.set(DRIVING_AGENT_SSE, {});
}

/** Ends the connection when the call's last screen closes; a payment under way is followed to its end first. */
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
