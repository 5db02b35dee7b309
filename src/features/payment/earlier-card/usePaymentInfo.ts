import { kavrinApi } from '@/api/kavrinApi';
import { useProfile } from '@/api/queries/profile';
import type { CardRegistration } from '@/api/rest/payment.types';
import { useWrite } from '@/api/useWrite';
import type { Write } from '@/api/write';
import { stepsOfSession } from '@/core/session';
import { registrationOf, type TypedCard } from './earlierCard';

const { payment } = kavrinApi;
/** Any other code is a refusal. */
const REGISTERED = 'F100';

/** Whether the card has been taken. The new one comes as the master card: the one before gets its place back. */
const registering: Write<CardRegistration, boolean> = {
  send: async (card) => {
    const { account_id } = card;
    const step = stepsOfSession();
    const before = await step(payment.getCardList(Number(account_id)).catch(() => undefined));
    const { data } = await step(payment.postCreditCard(card));
    const master = before?.payment_card_list.find(({ is_master }) => is_master);
    if (data.result_code !== REGISTERED) return false;
    // The card is registered, whatever becomes of this.
    if (master) await payment.postSetMasterCard({ ...master, account_id }).catch(() => {});
    return true;
  },
  changes: ['card'],
};

/** Cards of the earlier payment back end. */
export function usePaymentInfo() {
  const { profile } = useProfile();
  const { write, isWriting } = useWrite(registering);
  return {
    isRegistering: isWriting,
    registCreditCard: (card: TypedCard, answers: Parameters<typeof write>[1]) =>
      write(registrationOf(card, profile), answers),
  };
}
