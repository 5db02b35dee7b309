import { notifyManager, queryOptions } from '@tanstack/react-query';
import { changedData } from '@/api/answers';
import { queryKeyRegistry } from '@/api/queryKeys';
import { deletion, loadRecords, type Write } from '@/api/write';
import { type CardRegistrationRequest, type CreditCardRecord, cardNameOf, paymentApi } from './paymentApi';

const { PAYMENT_CARD_LIST } = queryKeyRegistry;

const cardList = () =>
  queryOptions({
    queryKey: [PAYMENT_CARD_LIST],
    queryFn: loadCards,
  });

const loadCards = async () =>
  (await paymentApi.getCardList()).data.map((card) => ({ ...card, cardName: cardNameOf(card) }));

const registerCard: Write<CardRegistrationRequest, unknown> = {
  send: paymentApi.registerCard,
  // The list hides most digits of a card's number: any card that was not there before is the one that was sent.
  listMatching: async (_, isFirst) =>
    (await loadRecords(cardList(), isFirst)).map((card) => ({ id: card.cardUid, reply: card })),
  changes: ['card'],
  surelyChanges: ([name]) => name === PAYMENT_CARD_LIST,
  resetsLists: true,
  // Open screens hear of the emptied cache with a timer. The form closes only after that: the screen below would still
  // say for a moment that there are no cards.
  onSuccess: () => new Promise<void>((resolve) => notifyManager.schedule(resolve)),
};

const deleteCard: Write<Pick<CreditCardRecord, 'cardUid'>, unknown> = {
  recordKey: ({ cardUid }) => ['card', cardUid],
  ...deletion(paymentApi.deleteCard, async ({ cardUid }) =>
    (await loadCards()).some((card) => card.cardUid === cardUid),
  ),
  changes: ['card'],
  accept: (_, { cardUid }) =>
    changedData<CreditCardRecord[]>({ queryKey: [PAYMENT_CARD_LIST] }, (cards) =>
      cards.filter((card) => card.cardUid !== cardUid),
    ),
};

/** The signed-in account's cards: the list, in the server's order, and the writes that change it. */
export const paymentQuery = { cardList, registerCard, deleteCard };
