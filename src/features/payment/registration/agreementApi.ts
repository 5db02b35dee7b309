import { authUrl } from '@/api/clients';
import { boolean, label, list, optional, type Reply, text, textOrNumber } from '@/api/rest/shapes';
import { readReply } from '@/api/rest/wire';

const agreement = {
  id: textOrNumber,
  name: label,
  isRequired: optional(boolean),
  /** The address of the page with the text. */
  contentUri: optional(text),
};
export type AgreementRecord = Reply<typeof agreement>;

const userAgreement = {
  agreementId: textOrNumber,
  /** Missing until the user has agreed. Only that counts: the time may come in any form. */
  agreedAt: (value: unknown) => value,
};
export type UserAgreementRecord = Reply<typeof userAgreement>;
export type Consent = { agreementId: AgreementRecord['id']; isAgree: true };

/** Each function resolves to the whole reply. */
export const agreementApi = {
  getAgreementList: () => readReply(authUrl.get('/agreements'), list(agreement)),
  getUserAgreementList: () => readReply(authUrl.get('/accounts/agreements'), list(userAgreement)),
  registerAgreement: (consents: Consent[]) => authUrl.post('/accounts/agreements', consents),
};
