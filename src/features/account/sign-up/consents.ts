import type { PolicyPage } from '@/design-system/ui-kit/policyPages';

export type Consent = {
  id: string;
  /** The page with its terms. */
  policy?: PolicyPage;
  isRequired: boolean;
  text: string;
  desc?: string;
};

export const MARKETING = 'marketing';

export const CONSENTS: Consent[] = [
  { id: 'age', isRequired: true, text: '만 14세 이상' },
  { id: 'service', policy: 'service', isRequired: true, text: '서비스 이용약관' },
  { id: 'privacy', policy: 'privacy', isRequired: true, text: '개인정보 처리방침' },
  { id: 'privacy3rd', policy: 'privacy3rd', isRequired: true, text: '개인정보 제3자 제공 동의' },
  { id: 'location', policy: 'locationBasedService', isRequired: true, text: '위치 기반 서비스 이용약관' },
  {
    id: MARKETING,
    policy: 'marketing',
    isRequired: false,
    text: '마케팅 정보 수신동의',
    desc: '마케팅 정보 수신 동의하시면, 이벤트를 통한 포인트 및 쿠폰 등 다양한 혜택을 받으실 수 있습니다.',
  },
];
