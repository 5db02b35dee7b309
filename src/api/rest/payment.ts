import { paymentBaseApi } from '../clients';
import { type CardRegistration, type RegisteredCard, registeredCard, serviceHistoryRecord } from './payment.types';
import { list, nullable, text } from './shapes';
import { readBody, readReply } from './wire';

/**
 * The earlier payment back end, which has cards of its own and the rides of former years. The present one:
 * `features/payment/cards/paymentApi.ts`.
 */
export const payment = {
  getServiceHistory: (account_id: number) =>
    readBody(paymentBaseApi.get('/v1/pay/service/history', { params: { account_id } }), {
      payload: nullable(list(serviceHistoryRecord)),
    }),
  getCardList: (account_id: number) =>
    readBody(paymentBaseApi.get('/v1/pay/card', { params: { account_id } }), {
      payment_card_list: list(registeredCard),
    }),
  deleteCard: (card: Pick<RegisteredCard, 'payment_card_id' | 'is_master'>) =>
    paymentBaseApi.post('/v1/pay/delete', card),
  postSetMasterCard: (card: Pick<RegisteredCard, 'payment_card_id'> & { account_id: string }) =>
    paymentBaseApi.put('/v1/pay/master-card', card),
  /** The card is registered when the reply says "F100"; all other codes are refusals. */
  postCreditCard: (card: CardRegistration) =>
    readReply(paymentBaseApi.post('/v1/pay/regist', card), { result_code: text }),
};
