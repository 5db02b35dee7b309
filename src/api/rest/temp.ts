import { tempAuthApi } from '../clients';
import { readBody, record } from './wire';

/**
 * The two calls between a sign-in and the check of the account's mail address. They alone carry the token of that time.
 */
export const temp = {
  sendAuthMail: () => tempAuthApi.post('/auth/send-auth-mail'),
  getInitialUserInfo: () =>
    readBody(tempAuthApi.get('/account/initial-user-info'), { data: record<{ isValidated: boolean }>('isValidated') }),
};
