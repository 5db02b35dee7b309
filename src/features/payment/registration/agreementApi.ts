import { authUrl } from '@/api/clients';

export type AgreementRecord = {
  id: number;
  name: string;
  isRequired: boolean;
  /** Address of the page with its text. */
  contentUri: string;
};
export type UserAgreementRecord = {
  agreementId: number;
  /** Absent until the user has agreed. */
  agreedAt?: string | null;
};
export type Consent = { agreementId: number; isAgree: true };

/** Each resolves to the whole reply. */
export const agreementApi = {
  getAgreementList: () => authUrl.get<AgreementRecord[]>('/agreements'),
  getUserAgreementList: () => authUrl.get<UserAgreementRecord[]>('/accounts/agreements'),
  registerAgreement: (list: Consent[]) => authUrl.post<unknown>('/accounts/agreements', list),
};
