import { tempAuthApi } from '../clients';
import type { ApiDataEnvelope } from '../envelopes';
import { body } from './wire';

/** Between a sign-in and the check of the account's mail address, with the token that only these two calls carry. */
export const temp = {
  sendAuthMail: () => tempAuthApi.post('/auth/send-auth-mail'),
  getInitialUserInfo: () =>
    body<ApiDataEnvelope<{ isValidated: boolean }>>(tempAuthApi.get('/account/initial-user-info')),
};
