import { kavrinApi } from '@/api/kavrinApi';
import { loadProfile } from '@/api/queries/profile';
import { useWrite } from '@/api/useWrite';
import { prerequisite, type Write } from '@/api/write';
import { createSessionGuard } from '@/core/session';
import { type CardInput, registrationOf } from './earlierCard';

const { payment } = kavrinApi;
/** The result code of an accepted card. Any other code is a refusal. */
const ACCEPTED = 'F100';

/**
 * Registers a card. The result is true if the card company accepts the card. The server makes each new card the master
 * card, so the previous master card is set again.
 */
const registration: Write<CardInput, boolean> = {
  // The server's list has no card numbers: any new card in it counts as the one that was sent.
  listMatching: async () => {
    const { accountId } = await loadProfile();
    const { payment_card_list } = await payment.getCardList(Number(accountId));
    return payment_card_list.map(({ payment_card_id: id }) => ({ id, reply: true }));
  },
  send: async (input) => {
    const guardSession = createSessionGuard();
    const card = registrationOf(input, await prerequisite(loadProfile()));
    const { account_id } = card;
    const previousCards = await guardSession(payment.getCardList(Number(account_id)).catch(() => undefined));
    const { data } = await guardSession(payment.postCreditCard(card));
    const master = previousCards?.payment_card_list.find(({ is_master }) => is_master);
    if (data.result_code !== ACCEPTED) return false;
    // The new card is registered, even if this call fails.
    if (master) {
      const { payment_card_id } = master;
      await payment.postSetMasterCard({ payment_card_id, account_id }).catch(() => {});
    }
    return true;
  },
  changes: ['card'],
  resetsLists: true,
};

/** Cards of the earlier payment back end. */
export const usePaymentInfo = () => ({ registCreditCard: useWrite(registration).write });
