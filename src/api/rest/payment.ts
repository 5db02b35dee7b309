import { paymentBaseApi } from '../clients';
import type { ApiPayloadEnvelope } from '../envelopes';
import type { CardRegistration, RegisteredCard, ServiceHistoryRecord } from './payment.types';
import { body } from './wire';

/** The earlier payment back end. */
export const payment = {
  getServiceHistory: (account_id: number) =>
    body<ApiPayloadEnvelope<ServiceHistoryRecord[] | null>>(
      paymentBaseApi.get('/v1/pay/service/history', { params: { account_id } }),
    ),
  getCardList: (account_id: number) =>
    body<{ payment_card_list: RegisteredCard[] }>(paymentBaseApi.get('/v1/pay/card', { params: { account_id } })),
  deleteCard: (card: Pick<RegisteredCard, 'payment_card_id' | 'is_master'>) =>
    paymentBaseApi.post('/v1/pay/delete', card),
  postSetMasterCard: (card: { payment_card_id: number; account_id: string }) =>
    paymentBaseApi.put('/v1/pay/master-card', card),
  /** The card is registered when the reply says "F100"; any other code is a refusal. */
  postCreditCard: (card: CardRegistration) => paymentBaseApi.post<{ result_code: string }>('/v1/pay/regist', card),
};
