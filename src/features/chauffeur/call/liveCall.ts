import { drivingAgentBaseApi, serverAnswered } from '@/api/clients';
import { loadProfile } from '@/api/queries/profile';
import { queryClient } from '@/api/queryClient';
import { retryUntilAnswered } from '@/api/recovery';
import { DRIVING_AGENT_SSE, state, USER_ACCESS_TOKEN } from '@/core/atoms';
import type { DrivingAgentCallData, DrivingAgentCallRecord } from '@/core/drivingAgentCall.types';
import { createSessionCheck } from '@/core/session';
import { withTimeout } from '@/core/withTimeout';
import { createEmitter } from '@/platform/emitter';
import { eventStream } from '@/platform/eventStream';
import { loadLatestStatus } from '../account';
import { drivingAgentApi } from '../drivingAgentApi';
import type { StartCallRequest } from '../drivingAgentApi.types';
import { serverNow } from '../serverTime';
import { usageDetail } from '../usage/usageDetail';
import {
  type CallMessage,
  missedMessages,
  missedPaymentMessages,
  readCallMessage,
  reduceCallData,
} from './callMessages';
import { isOver, isPaying, isUnderWay, isUnpaid } from './callStatus';
import { openReconnectingStream } from './reconnectingStream';

const EVENT_NAME = 'drivingAgent';

const callMessages = createEmitter<CallMessage>();
/** Calls a listener with each message about the call, after the call's data have changed. */
export const onCallMessage = callMessages.on;

/** The account's call, as the event stream has last reported it. */
export const getCurrentCall = () => state.get(DRIVING_AGENT_SSE).data?.call;

/** Milliseconds, the time limit that all reads have: in a car park, connecting alone may take more than five seconds. */
const FIRST_MESSAGE_TIMEOUT = 15_000;

/** Resolves to the current call. Without one, waits for the connection's first message; undefined if none comes. */
export async function waitForCall() {
  const firstMessage = () =>
    new Promise<void>((resolve) => {
      const unsubscribe = onCallMessage(() => {
        unsubscribe();
        resolve();
      });
    });
  if (!getCurrentCall()) await withTimeout(firstMessage, FIRST_MESSAGE_TIMEOUT, undefined);
  return getCurrentCall();
}

type NewCall = Omit<DrivingAgentCallRecord, 'callId'>;
/** The call that the user has just made, until a connection reports it. */
let unreportedCall: NewCall | undefined;
let madeCallId: string | undefined;
/** Whether the connection has reported this call as one that the user has made on this phone. */
export const isMadeHere = (callId: string) => callId === madeCallId;

/** The charge that this phone is sending after a failed payment. */
let sentCharge: { callId: string; isRefusalHidden: boolean } | undefined;

/**
 * Runs `send`, which charges a card again. Until the server has the request, each new connection still reports the last
 * refusal, which would look like another one: it is hidden, and the state is read again when the answer is there.
 */
export async function followCharge<Result>(callId: string, send: () => Promise<Result>) {
  const thisCharge = { callId, isRefusalHidden: false };
  sentCharge = thisCharge;
  try {
    return await send();
  } finally {
    if (sentCharge === thisCharge) sentCharge = undefined;
    if (thisCharge.isRefusalHidden && isPaying(getCurrentCall())) void initializeConnection();
  }
}

function withoutOldRefusal(data: DrivingAgentCallData): DrivingAgentCallData {
  const { call } = data;
  const current = getCurrentCall();
  if (!call || !isUnpaid(call) || call.callId !== sentCharge?.callId || !isPaying(current)) return data;
  sentCharge.isRefusalHidden = true;
  return { ...data, call: current };
}

/** Updates the data of the call, then tells the listeners. Also for messages that the app makes itself. */
export function handleCallMessage(received: CallMessage) {
  const message =
    received.type === 'INITIAL' ? { ...received, payload: withoutOldRefusal(received.payload) } : received;
  const previousCall = getCurrentCall();
  if (message.type === 'INITIAL' && !message.payload.call) {
    // The server has no running call any more: the app's call has ended while the connection was lost.
    if (previousCall) return loadMissedEnd(previousCall);
    if (unreportedCall) return findNewCall(unreportedCall);
  }
  if (message.type === 'INITIAL') {
    if (unreportedCall) madeCallId = message.payload.call?.callId;
    unreportedCall = undefined;
  }
  const { eventSource, data } = state.get(DRIVING_AGENT_SSE);
  state.set(DRIVING_AGENT_SSE, { eventSource, data: reduceCallData(data, message) });
  callMessages.emit(message);
  const { call } = message.type === 'INITIAL' ? message.payload : {};
  // The payment may have ended while the connection was lost.
  if (call && call.callId === previousCall?.callId)
    missedPaymentMessages(previousCall, call).forEach(handleCallMessage);
  if (message.type === 'COMPLETED_PAYMENT' || message.type === 'CALL_CANCELED') stopListening();
  // No driver was found for the app's call: the message is about a later one, from another phone. The message itself
  // does not say so.
  if (message.type === 'DRIVER_DISPATCHED' && previousCall?.status === 'CANCEL') void initializeConnection();
}

/** After the last message, which may come on any screen: closes the connection, but keeps the data for the receipt. */
export function stopListening() {
  const { eventSource, data } = state.get(DRIVING_AGENT_SSE);
  eventSource?.close();
  state.set(DRIVING_AGENT_SSE, { data });
}

/** Loads how a call has ended while the connection was lost, and handles the messages that the app has missed. */
function loadMissedEnd(call: DrivingAgentCallRecord) {
  if (isOver(call)) return;
  const isSameSession = createSessionCheck();
  const isWanted = () => isSameSession() && getCurrentCall()?.callId === call.callId;
  void retryUntilAnswered(async () => {
    const { payload } = await queryClient.fetchQuery(usageDetail(call.callId));
    if (isWanted()) missedMessages(call, payload).forEach(handleCallMessage);
  }, isWanted);
}

/** For a new call that has ended before the first connection could report it: finds it, and loads how it has ended. */
function findNewCall(newCall: NewCall) {
  const isSameSession = createSessionCheck();
  const isWanted = () => isSameSession() && unreportedCall === newCall;
  void retryUntilAnswered(async () => {
    // The list may lack a running call: its first one would be an earlier ride.
    if (isUnderWay(await loadLatestStatus())) return;
    const [latestCall] = (await drivingAgentApi.getUsageList({ page: 0, size: 1 })).payload;
    if (!latestCall || !isWanted()) return;
    const call = { ...newCall, callId: latestCall.callId };
    handleCallMessage({ type: 'INITIAL', payload: { call } });
    loadMissedEnd(call);
  }, isWanted);
}

/**
 * A new object for each attempt to connect, and for `closeConnection`. An older attempt, which may still wait for the end
 * of an outage, then stops.
 */
let latestAttempt = {};

/** Follows the account's call with a new connection: an old one would not report a new call. */
export async function initializeConnection() {
  latestAttempt = {};
  const thisAttempt = latestAttempt;
  const isSameSession = createSessionCheck();
  const isWanted = () => isSameSession() && latestAttempt === thisAttempt;
  await retryUntilAnswered(async () => {
    const profile = await loadProfile();
    if (profile && isWanted()) connect(profile.accountId);
  }, isWanted);
}

function connect(accountId: number) {
  const address = drivingAgentBaseApi.getUri({ url: '/v1/sse/stream', params: { id: accountId, event: EVENT_NAME } });
  const { eventSource: previousSource, data } = state.get(DRIVING_AGENT_SSE);
  previousSource?.close();
  const eventSource = openReconnectingStream(
    // The user may have signed in again since the last connection.
    () => eventStream.open(address, { Authorization: `Bearer ${state.get(USER_ACCESS_TOKEN)}` }),
    EVENT_NAME,
    (text) => {
      serverAnswered.emit();
      const message = readCallMessage(text);
      if (message) handleCallMessage(message);
    },
  );
  state.set(DRIVING_AGENT_SSE, { eventSource, data });
}

/** Drops the data of the last call and opens a connection that reports the new one, made by this request. */
export function connectToNewCall(request: StartCallRequest) {
  closeConnection();
  const { callPrice, couponCode, payMethod: _, buyerPhoneNumber: __, ...call } = request;
  const discountAmount = (call.couponAmount ?? 0) + call.pointAmount;
  unreportedCall = {
    ...call,
    status: 'APPLY',
    cardName: '',
    couponId: couponCode,
    totalAmount: callPrice,
    discountAmount,
    paymentAmount: Math.max(0, callPrice - discountAmount),
    createdAt: serverNow(),
  };
  return initializeConnection();
}

/** Shows at once what has changed without a message. The new connection then reports the whole call. */
export function updateCallData(changes: Partial<DrivingAgentCallRecord>) {
  const { eventSource, data } = state.get(DRIVING_AGENT_SSE);
  if (data?.call) state.set(DRIVING_AGENT_SSE, { eventSource, data: { ...data, call: { ...data.call, ...changes } } });
  return initializeConnection();
}

/**
 * The server counts the calls in a row for which no driver was found, and refuses new ones after too many. After another
 * end the count restarts.
 */
export function restartExpirationCount() {
  const { call, expirationCount = 0 } = state.get(DRIVING_AGENT_SSE).data ?? {};
  if (call && expirationCount > 0) void drivingAgentApi.resetCallRestriction('EXPIRATION').catch(() => {});
}

/** Closes the connection and drops the data of the call. */
export function closeConnection() {
  latestAttempt = {};
  unreportedCall = undefined;
  madeCallId = undefined;
  state.get(DRIVING_AGENT_SSE).eventSource?.close();
  state.set(DRIVING_AGENT_SSE, {});
}

/**
 * Called when the call's last screen closes. While a payment runs, the connection stays open: if the payment fails, a
 * dialog on any screen asks the user to try again, and needs the data of the call. The last message then closes it.
 */
export function closeConnectionAfterPayment() {
  if (!isPaying(getCurrentCall())) closeConnection();
}

/** Closes a connection that has no call to report. */
export function closeIdleConnection() {
  if (!getCurrentCall() && !unreportedCall) closeConnection();
}
