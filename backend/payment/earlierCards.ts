import type { CardRegistration, RegisteredCard } from '@/api/rest/payment.types';
import { get, post, put } from '../route';
import { issuerOf, REFUSED_CARDS } from './cards';

/**
 * The cards of the earlier back end, which has a list of its own. Its refusals have status 200: only the `result_code`
 * tells them from a success, which has F100.
 */
export const earlierCardRoutes = [
  get('/api/newcar/v1/pay/card', ({ world, requireAccount }): { payment_card_list: RegisteredCard[] } => {
    const { id } = requireAccount();
    const ownCards = world.payment.earlierCards.filter(({ accountId }) => accountId === id);
    return { payment_card_list: ownCards.map(({ accountId: _, ...card }) => card) };
  }),
  post('/api/newcar/v1/pay/regist', ({ world, requireAccount, body }) => {
    const { id: accountId } = requireAccount();
    const { card_no1, card_no4 } = body as CardRegistration;
    const refusalCode = REFUSED_CARDS[card_no4]?.code;
    if (refusalCode) return { result_code: refusalCode };
    for (const card of world.payment.earlierCards) if (card.accountId === accountId) card.is_master = 0;
    world.payment.lastCardNumber += 1;
    world.payment.earlierCards.push({
      accountId,
      payment_card_id: world.payment.lastCardNumber,
      card_name: `[${issuerOf(card_no1).replace('카드', '')}]`,
      is_master: 1,
    });
    return { result_code: 'F100' };
  }),
  put('/api/newcar/v1/pay/master-card', ({ world, requireOwn, body }) => {
    const { payment_card_id } = body as RegisteredCard;
    const master = requireOwn(world.payment.earlierCards.find((card) => card.payment_card_id === payment_card_id));
    for (const card of world.payment.earlierCards)
      if (card.accountId === master.accountId) card.is_master = Number(card === master);
    return { result_code: 'F100' };
  }),
];
