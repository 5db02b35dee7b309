import { LAST_CHARGE, state } from '@/core/atoms';
import { now } from '@/core/clock';
import type { DrivingAgentCallRecord } from '@/core/drivingAgentCall.types';

/**
 * Milliseconds after which the user may pay again if nothing has told how the last charge has ended. Most take a few
 * seconds.
 */
export const MAX_CHARGE_TIME = 30_000;

/** Whether a card that this phone has charged after a refusal may still be neither refused nor accepted. */
export const isCharging = () => now().getTime() - (state.get(LAST_CHARGE).sentAt ?? Number.NaN) < MAX_CHARGE_TIME;

/** Called before a card is charged again. `refusedAt`: the server's time of the refusal, if the server has told it. */
export const beginCharge = (refusedAt?: string | null) =>
  state.set(LAST_CHARGE, { sentAt: now().getTime(), refusedAt: refusedAt ?? undefined });
export const endCharge = () => state.set(LAST_CHARGE, {});

/**
 * What the server says about a call's payment, without a refusal after which a card has been charged again: the server may
 * go on reporting it until the call is paid. The next refusal has another time.
 */
export function withoutAnsweredRefusal<Payment extends Pick<DrivingAgentCallRecord, 'paymentFailedAt'>>(
  payment: Payment,
): Payment {
  const { refusedAt = payment.paymentFailedAt } = state.get(LAST_CHARGE);
  return isCharging() && refusedAt === payment.paymentFailedAt ? { ...payment, paymentFailedAt: undefined } : payment;
}
