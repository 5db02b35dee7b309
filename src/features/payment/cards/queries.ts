import { queryOptions } from '@tanstack/react-query';
import { queryClient } from '@/api/queryClient';
import { queryKeyRegistry } from '@/api/queryKeys';
import { orGone, type Write } from '@/api/write';
import { type CardRegistrationRequest, type CreditCardRecord, paymentApi } from './paymentApi';

const { PAYMENT_CARD_LIST } = queryKeyRegistry;

const cardList = () =>
  queryOptions({
    queryKey: [PAYMENT_CARD_LIST],
    queryFn: async () => (await paymentApi.getCardList()).data,
  });

/** The cards as they were last seen; nothing while none have come. */
const seenCards = () => queryClient.getQueryData(cardList().queryKey);

/** After a lost answer the list tells: it then holds a card that was not there before. Each form takes its own. */
function registerCard(): Write<CardRegistrationRequest, unknown> {
  let sent: { card: string; before?: CreditCardRecord[] } | undefined;
  return {
    send: (card) => {
      sent = { card: JSON.stringify(card), before: seenCards() };
      return paymentApi.registerCard(card);
    },
    find: async (card) => {
      const { before } = sent ?? {};
      // Another card has been typed since: that one has not been sent yet.
      if (!before || JSON.stringify(card) !== sent?.card) return undefined;
      const { data } = await paymentApi.getCardList();
      return data.find(({ cardUid }) => !before.some((known) => known.cardUid === cardUid));
    },
    refreshes: [PAYMENT_CARD_LIST],
  };
}

const deleteCard = (): Write<Pick<CreditCardRecord, 'cardUid'>, unknown> => ({
  send: (card) => orGone(paymentApi.deleteCard(card)),
  refreshes: [PAYMENT_CARD_LIST],
  // The list that is on its way may not come.
  follow: (_, { cardUid }) =>
    void queryClient.setQueryData(cardList().queryKey, (seen) => seen?.filter((card) => card.cardUid !== cardUid)),
});

/** The signed-in account's cards, in the server's order. */
export const paymentQuery = { cardList, registerCard, deleteCard };
