import { tempAuthApi } from '../clients';
import { body, record } from './wire';

/** Between a sign-in and the check of the account's mail address, with the token that only these two calls carry. */
export const temp = {
  sendAuthMail: () => tempAuthApi.post('/auth/send-auth-mail'),
  getInitialUserInfo: () =>
    body(tempAuthApi.get('/account/initial-user-info'), { data: record<{ isValidated: boolean }>('isValidated') }),
};
