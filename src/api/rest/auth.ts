import { userBaseApi } from '../clients';
import type { AuthUser, SignInBody, SignUpForm, WithdrawalRequest } from './auth.types';
import { body, path, record } from './wire';

/**
 * Sign-in calls end after 15 seconds: a lost answer is looked up at the next try. They carry no token of a user who is
 * still signed in.
 */
const ANEW = { timeout: 15_000, headers: { Authorization: null } };

const user = { data: record<AuthUser>('providerNm') };

/** A refused sign-in or sign-up carries a `ServiceErrorBody`. */
export const auth = {
  signIn: (request: SignInBody) => body(userBaseApi.post('/auth/sign-in', request, ANEW), user),
  signUp: (form: SignUpForm) => body(userBaseApi.post('/auth/sign-up', form, ANEW), user),
  sendResetPassMail: (email: string) => userBaseApi.post('/auth/send-reset-pass', { email }),
  withdraw: (accountId: number, request: WithdrawalRequest) =>
    userBaseApi.delete(path`/account/${accountId}`, { data: request }),
  /** For the refresh token of the app's earlier generation. */
  getAccessToken: (refreshToken: string) =>
    body(userBaseApi.post('/auth/token', { refreshToken }), { data: record<{ accessToken: string }>('accessToken') }),
};
