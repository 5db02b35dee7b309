import type { AgreementRecord, Consent, UserAgreementRecord } from '@/features/payment/registration/agreementApi';
import { get, post } from '../route';
import { now } from '../world';

const agreements = [
  { id: 1, name: '자동결제 서비스 이용약관', isRequired: true, page: 'card-service' },
  { id: 2, name: '결제 정보 수집 및 이용 동의', isRequired: true, page: 'card-privacy' },
  { id: 3, name: '결제 알림 수신 동의', isRequired: false, page: 'card-receipt' },
];

export const agreementRoutes = [
  get('/api/auth/agreements', ({ world, requireAccount, request }): AgreementRecord[] => {
    if (world.payment.accountsWithoutAgreements.includes(requireAccount().id)) return [];
    return agreements.map(({ page, ...agreement }) => ({
      ...agreement,
      contentUri: new URL(`/pages/terms/${page}`, request.url).href,
    }));
  }),
  get('/api/auth/accounts/agreements', ({ world, requireAccount }): UserAgreementRecord[] => {
    const { id } = requireAccount();
    return world.payment.consents
      .filter(({ accountId }) => accountId === id)
      .map(({ accountId: _, ...consent }) => consent);
  }),
  post('/api/auth/accounts/agreements', ({ world, requireAccount, body }) => {
    const { id: accountId } = requireAccount();
    const agreedIds = (body as Consent[])
      .filter(({ isAgree }) => isAgree)
      .map(({ agreementId }) => Number(agreementId));
    world.payment.consents = [
      ...world.payment.consents.filter(
        (consent) => consent.accountId !== accountId || !agreedIds.includes(consent.agreementId),
      ),
      ...agreedIds.map((agreementId) => ({ accountId, agreementId, agreedAt: now(world).toISOString() })),
    ];
    return new Response(null, { status: 201 });
  }),
];
