import { kavrinApi } from '@/api/kavrinApi';
import { loadProfile } from '@/api/queries/profile';
import { useWrite } from '@/api/useWrite';
import { needed, type Write } from '@/api/write';
import { createSessionGuard } from '@/core/session';
import { registrationOf, type TypedCard } from './earlierCard';

const { payment } = kavrinApi;
/** Any other code is a refusal. */
const REGISTERED = 'F100';

/**
 * Registers a card; true if its company accepts it. The server makes each new card the master card, so the one before is
 * set again.
 */
const registering: Write<TypedCard, boolean> = {
  listMatching: async () => {
    const { accountId } = await loadProfile();
    const { payment_card_list } = await payment.getCardList(Number(accountId));
    return payment_card_list.map(({ payment_card_id: id }) => ({ id, reply: true }));
  },
  send: async (typed) => {
    const step = createSessionGuard();
    const card = registrationOf(typed, await needed(loadProfile()));
    const { account_id } = card;
    const before = await step(payment.getCardList(Number(account_id)).catch(() => undefined));
    const { data } = await step(payment.postCreditCard(card));
    const master = before?.payment_card_list.find(({ is_master }) => is_master);
    if (data.result_code !== REGISTERED) return false;
    // The new card is registered, even if this call fails.
    if (master) await payment.postSetMasterCard({ ...master, account_id }).catch(() => {});
    return true;
  },
  changes: ['card'],
  movesRows: true,
};

/** Cards of the earlier payment back end. */
export const usePaymentInfo = () => ({ registCreditCard: useWrite(registering).write });
