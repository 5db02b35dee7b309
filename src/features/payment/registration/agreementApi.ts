import { authUrl } from '@/api/clients';
import { list, readReply } from '@/api/rest/wire';

export type AgreementRecord = {
  id: number;
  name: string;
  isRequired: boolean;
  /** The address of the page with the text. */
  contentUri: string;
};
export type UserAgreementRecord = {
  agreementId: number;
  /** Missing until the user has agreed. */
  agreedAt?: string | null;
};
export type Consent = { agreementId: number; isAgree: true };

/** Each function resolves to the whole reply. */
export const agreementApi = {
  getAgreementList: () => readReply(authUrl.get('/agreements'), list<AgreementRecord>()),
  getUserAgreementList: () => readReply(authUrl.get('/accounts/agreements'), list<UserAgreementRecord>()),
  registerAgreement: (consents: Consent[]) => authUrl.post('/accounts/agreements', consents),
};
