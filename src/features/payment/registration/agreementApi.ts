import { authUrl } from '@/api/clients';
import { boolean, label, list, number, optional, type Reply, text } from '@/api/rest/shapes';
import { readReply } from '@/api/rest/wire';

const agreement = {
  id: number,
  name: label,
  isRequired: optional(boolean),
  /** The address of the page with the text. */
  contentUri: optional(text),
};
export type AgreementRecord = Reply<typeof agreement>;

const userAgreement = {
  agreementId: number,
  /** Missing until the user has agreed. */
  agreedAt: optional(text),
};
export type UserAgreementRecord = Reply<typeof userAgreement>;
export type Consent = { agreementId: number; isAgree: true };

/** Each function resolves to the whole reply. */
export const agreementApi = {
  getAgreementList: () => readReply(authUrl.get('/agreements'), list(agreement)),
  getUserAgreementList: () => readReply(authUrl.get('/accounts/agreements'), list(userAgreement)),
  registerAgreement: (consents: Consent[]) => authUrl.post('/accounts/agreements', consents),
};
