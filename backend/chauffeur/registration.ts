import type { DrivingAgentTermRecord } from '@/features/chauffeur/drivingAgentApi.types';
import { httpError } from '../httpError';
import { get, post } from '../route';

const termsList: DrivingAgentTermRecord[] = [
  {
    code: 'DA_SERVICE',
    title: '대리운전 서비스 이용약관',
    description:
      '제1조 (목적) 이 약관은 회원이 앱에서 대리운전 기사를 호출하고 이용할 때의 권리와 의무를 정합니다.<br/>제2조 (요금) 요금은 호출할 때 화면에 표시되며, 운행이 끝나면 등록한 카드로 자동 결제됩니다.<br/>제3조 (취소) 기사가 배정된 뒤의 취소는 고객센터를 통해 처리할 수 있습니다.',
  },
  {
    code: 'DA_PRIVACY',
    title: '개인정보 제3자 제공 동의',
    description:
      '호출에 필요한 이름, 휴대폰 번호, 출발지와 도착지를 배정된 기사에게 제공합니다.<br>제공된 정보는 운행이 끝난 뒤 30일 안에 파기됩니다.',
  },
  {
    code: 'DA_LOCATION',
    title: '위치 기반 서비스 이용약관',
    description: '출발지를 정하고 도착까지 남은 시간을 알려 드리기 위해 현재 위치를 사용합니다.',
  },
];

export const registrationRoutes = [
  get('/api/platform/v2/driving-agent/auth', ({ world, requireAccount }) => {
    const { id } = requireAccount();
    const { uid, authKey } = world.chauffeur.riders.find(({ accountId }) => accountId === id) ?? {};
    return { success: true, payload: { uid, authKey } };
  }),
  get('/api/platform/v2/driving-agent/auth/terms', ({ requireAccount }) => {
    requireAccount();
    return { success: true, payload: { termsList } };
  }),
  post('/api/platform/v2/driving-agent/auth/registration', ({ world, requireAccount, body }) => {
    const { id: accountId } = requireAccount();
    const { phoneNumber, termsAgree } = body as { phoneNumber: string; termsAgree: string };
    if (!/^\d{3}-?\d{3,4}-?\d{4}$/.test(phoneNumber)) throw httpError(400, 'no phone number');
    // The service wants the codes in one text, with a comma behind each: "DA_SERVICE/Y,DA_PRIVACY/Y,…".
    if (termsAgree !== termsList.map(({ code }) => `${code}/Y,`).join('')) throw httpError(400, 'not all terms agreed');
    const { riders } = world.chauffeur;
    const registeredRider = riders.find((person) => person.accountId === accountId);
    const rider = registeredRider ?? {
      accountId,
      uid: `da-${accountId}`,
      authKey: `chauffeur-key-${accountId}`,
      expiredCount: 0,
    };
    if (!registeredRider) riders.push(rider);
    return { success: true, payload: { authKey: rider.authKey } };
  }),
];
