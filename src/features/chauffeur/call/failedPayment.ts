import { errorReply, isTemporary } from '@/api/envelopes';
import { isAnswerLost, runWrite, type Write } from '@/api/write';
import { DRIVING_AGENT_SSE, state } from '@/core/atoms';
import { createSessionCheck } from '@/core/session';
import type { CreditCardRecord } from '@/features/payment/shared';
import { showPaymentFailedModal } from '@/features/payment/shared';
import { drivingAgentApi } from '../drivingAgentApi';
import type { UsageDetailRecord } from '../drivingAgentApi.types';
import { serverNow } from '../serverTime';
import { followCharge, getCurrentCall, handleCallMessage, updateCallData } from './liveCall';

type Charge = { callId: string; cardId?: string };

async function findCharge({ callId }: Charge) {
  const { payload } = await drivingAgentApi.getUsageDetail(callId);
  // Neither paid nor refused: the charge is still running, and another one could make the user pay twice.
  return payload.paidAt || !payload.paymentFailedAt ? payload : undefined;
}

/**
 * Charges a card again. Resolves to the call if an earlier charge has succeeded or is still running, otherwise to
 * undefined: the event stream then reports how the new charge ends.
 */
const retryPayment: Write<Charge, UsageDetailRecord | undefined> = {
  async send(charge) {
    try {
      await drivingAgentApi.postDrivingAgentRetryPayment(charge);
      return undefined;
    } catch (error) {
      const isSameSession = createSessionCheck();
      // Without an answer, or after a server's fault, the charge may be running: then the card has not been refused.
      const isUnclear = isTemporary(errorReply(error)?.status ?? 500);
      const call = isUnclear ? await findCharge(charge).catch(() => undefined) : undefined;
      if (!call || !isSameSession()) throw error;
      return call;
    }
  },
  findOutcome: findCharge,
};

/** Without `card`, the same one is charged again. */
async function payAgain(callId: string, card?: CreditCardRecord) {
  const cardId = card?.cardUid;
  const { resultMessage, call } = state.get(DRIVING_AGENT_SSE).data ?? {};
  const isSameSession = createSessionCheck();
  // The call keeps the card: the receipt names it, and if this charge is refused too, `askToPay` marks it as refused.
  handleCallMessage({
    type: 'STARTED_PAYMENT',
    payload: {
      drivingCompletedAt: call?.completedAt ?? serverNow(),
      cardId,
      // Calls have only the company's name, without the word "카드", which the receipt adds.
      cardName: card?.cardName.replace(/카드.*/, ''),
    },
  });
  try {
    // `true`: the last charge may have gone through although it seemed to fail, so the server is asked about it first.
    const chargedCall = await followCharge(callId, () => runWrite(retryPayment, { callId, cardId }, true));
    if (chargedCall?.paidAt && isSameSession())
      handleCallMessage({
        type: 'COMPLETED_PAYMENT',
        payload: { cardId: cardId ?? '', cardName: chargedCall.cardName },
      });
  } catch (error) {
    // Although the request has failed, the event stream may have reported how the payment has ended.
    const { paidAt, paymentFailedAt } = getCurrentCall() ?? {};
    if (!isSameSession() || paidAt || paymentFailedAt) return;
    if (card && call) {
      const isRefused = !isTemporary(errorReply(error)?.status ?? 500);
      // Unless the chosen card was refused, the former one is in the call again. The new connection tells which one the
      // server has: the next try without a choice charges that.
      void updateCallData(isRefused ? {} : { cardId: call.cardId, cardName: call.cardName });
    }
    // A new refusal shows the reason of the former one again. After a lost answer, there may have been no refusal.
    handleCallMessage({ type: 'FAILED_PAYMENT', payload: isAnswerLost(error) ? {} : { resultMessage } });
  }
}

/** After a failed payment: asks the user to try again, with the same card or another one. */
export function askToPay() {
  const { call, resultMessage } = state.get(DRIVING_AGENT_SSE).data ?? {};
  if (!call?.callId || call.paidAt) return;
  showPaymentFailedModal({
    errorMessage: resultMessage,
    failedCardUid: call.cardId,
    onRetryPayment: (card) => payAgain(call.callId, card),
  });
}
