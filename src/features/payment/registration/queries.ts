import { queryOptions } from '@tanstack/react-query';
import { changedData } from '@/api/answers';
import { queryKeyRegistry } from '@/api/queryKeys';
import type { Write } from '@/api/write';
import { agreementApi, type Consent, type UserAgreementRecord } from './agreementApi';

const { AGREEMENT_LIST, USER_AGREEMENT_LIST } = queryKeyRegistry;

const registerAgreement: Write<Consent[], unknown> = {
  canResend: true,
  send: agreementApi.registerAgreement,
  accept: (_, consents) =>
    changedData<UserAgreementRecord[]>({ queryKey: [USER_AGREEMENT_LIST] }, (stored) => [
      ...stored,
      ...consents
        .filter(({ agreementId: id }) => !stored.some(({ agreementId, agreedAt }) => agreedAt && agreementId === id))
        .map(({ agreementId }) => ({ agreementId, agreedAt: true })),
    ]),
  changes: ['cardConsent'],
  resetsLists: true,
};

/** The agreements that the first card needs. */
export const agreementQuery = {
  getAgreementList: () =>
    queryOptions({
      queryKey: [AGREEMENT_LIST],
      queryFn: async () => (await agreementApi.getAgreementList()).data,
    }),
  getUserAgreementList: () =>
    queryOptions({
      queryKey: [USER_AGREEMENT_LIST],
      queryFn: async () => (await agreementApi.getUserAgreementList()).data,
    }),
  registerAgreement: () => registerAgreement,
};
