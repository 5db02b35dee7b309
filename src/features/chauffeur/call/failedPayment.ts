import { carryOut, isLost, type Write } from '@/api/write';
import { DRIVING_AGENT_SSE, state } from '@/core/atoms';
import { thisSession } from '@/core/session';
import { showPaymentFailedModal } from '@/features/payment/public';
import { drivingAgentApi } from '../drivingAgentApi';
import type { UsageDetailRecord } from '../drivingAgentApi.types';
import { serverNow } from '../serverTime';
import { knownCall, takeCallMessage } from './liveCall';

type Charge = { callId: string; cardId?: string };

/** Resolves to the call where the server has the charge already. What it has not told yet comes as a message. */
const retryPayment: Write<Charge, UsageDetailRecord | undefined> = {
  send: async (charge) => void (await drivingAgentApi.postDrivingAgentRetryPayment(charge)),
  find: async ({ callId }) => {
    const { payload } = await drivingAgentApi.getUsageDetail(callId);
    // Neither paid nor refused: the charge is still under way, and another one would be one too many.
    return payload.paidAt || !payload.paymentFailedAt ? payload : undefined;
  },
};

async function payAgain({ callId, cardId }: Charge) {
  const { resultMessage, call } = state.get(DRIVING_AGENT_SSE).data ?? {};
  const isSameSession = thisSession();
  // The card that is refused next is this one.
  takeCallMessage({
    type: 'STARTED_PAYMENT',
    payload: { drivingCompletedAt: call?.completedAt ?? serverNow(), cardId },
  });
  try {
    // The charge before may have gone through in spite of its answer, or before a restart: the server is always asked.
    const paid = await carryOut(retryPayment, { callId, cardId }, true);
    if (paid?.paidAt && isSameSession())
      takeCallMessage({ type: 'COMPLETED_PAYMENT', payload: { cardId: cardId ?? '', cardName: paid.cardName } });
  } catch (error) {
    // The message may have come all the same.
    if (isSameSession() && !knownCall()?.paidAt)
      // Why the charge before was refused tells nothing of one without an answer.
      takeCallMessage({ type: 'FAILED_PAYMENT', payload: isLost(error) ? {} : { resultMessage } });
  }
}

/** The drive is over and unpaid: leads to another try, or to another card. */
export function askToPay() {
  const { call, resultMessage } = state.get(DRIVING_AGENT_SSE).data ?? {};
  if (!call?.callId || call.paidAt) return;
  showPaymentFailedModal({
    errorMessage: resultMessage,
    failedCardUid: call.cardId,
    onRetryPayment: (card) => payAgain({ callId: call.callId, cardId: card?.cardUid }),
  });
}
