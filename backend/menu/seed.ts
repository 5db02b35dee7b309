import type { AppBanner } from '@/api/rest/banner.types';
import type { CustomerCenterNoticeItem } from '@/api/rest/driver.types';
import { koreanDay } from '../day';
import { homeBanners } from '../new-car-catalogue/homeBanners';
import type { SeedOptions } from '../worlds';
import { notifications } from './inboxSeed';

type Banner = AppBanner & {
  funnel: 'LAYER_POPUP' | 'MONTHLY_BENEFIT' | 'MYCAR_MANAGE' | 'KAVRIN_SERVICE' | 'BUYCAR_NEW_WEB';
  weight: number;
  /** UTC, "2026-12-24 00:00:00". */
  visible_from: string;
  visible_to: string;
};

const shortcut = (service: string, params?: object) => JSON.stringify({ shortcut: { service, params } });

const banners = (now: Date): Omit<Banner, 'preview'>[] => {
  // Both ends are weeks away from now: the hours between Korea and UTC make no difference.
  const period = { visible_from: `${koreanDay(now, -30)} 00:00:00`, visible_to: `${koreanDay(now, 60)} 00:00:00` };
  const banner = { subtitle: '', url: '', open_browser: false, weight: 10, ...period };
  return [
    {
      ...banner,
      id: 1,
      funnel: 'MYCAR_MANAGE',
      title: '커넥티드 연동하고 주행거리 자동 기록',
      subtitle: shortcut('ConnectedBenefit'),
      weight: 30,
    },
    {
      ...banner,
      id: 2,
      funnel: 'MYCAR_MANAGE',
      title: '겨울철 타이어 점검 이벤트',
      url: '/pages/event/winter-tire',
      weight: 20,
    },
    {
      ...banner,
      id: 3,
      funnel: 'MYCAR_MANAGE',
      title: '우리 동네 주유소 가격 한눈에 보기',
      subtitle: shortcut('NearbyService', { screen: 'home', category: '주유소' }),
    },
    {
      ...banner,
      id: 8,
      funnel: 'MYCAR_MANAGE',
      title: '현대해상 고객이라면 고장출동 무료',
      subtitle: shortcut('SponsoredInsuranceEmergencyPromotion'),
    },
    {
      ...banner,
      id: 10,
      funnel: 'MYCAR_MANAGE',
      title: '차가 멈췄다면 고장출동 바로 신청',
      subtitle: shortcut('InsuranceSponsoredEmergency'),
    },
    {
      ...banner,
      id: 9,
      funnel: 'MYCAR_MANAGE',
      title: '기다리지 않는 즉시출고 신차',
      subtitle: shortcut('NewCarImmediately'),
    },
    {
      ...banner,
      id: 4,
      funnel: 'KAVRIN_SERVICE',
      title: '이번 달 신차 혜택 모아 보기',
      subtitle: JSON.stringify({ tab: { service: 'NewCarTab' } }),
      weight: 20,
    },
    {
      ...banner,
      id: 5,
      funnel: 'KAVRIN_SERVICE',
      title: '사진 한 장으로 수리비 확인',
      subtitle: shortcut('AiInspection'),
    },
    {
      ...banner,
      id: 6,
      funnel: 'MONTHLY_BENEFIT',
      title: '대리운전 첫 호출 할인',
      subtitle: shortcut('ChauffeurEvent'),
    },
    {
      ...banner,
      id: 7,
      funnel: 'MONTHLY_BENEFIT',
      title: '며칠 전에 끝난 이벤트',
      visible_to: `${koreanDay(now, -3)} 00:00:00`,
    },
    ...homeBanners(now),
  ];
};

/** Text of the length that such notices have: several screens. */
const revisedArticles = (document: string) =>
  [
    '목적',
    '용어의 뜻',
    '적용 범위',
    '동의와 철회',
    '보관 기간',
    '제3자 제공',
    '위탁',
    '이용자의 권리',
    '문의처',
    '시행일',
  ]
    .map(
      (subject, index) =>
        `<p><b>제${index + 1}조 (${subject})</b></p><p>${document} 제${index + 1}조를 알기 쉬운 말로 고쳤어요. 이용자에게 불리하게 바뀌는 내용은 없으며, 이미 동의하신 항목은 그대로 유지돼요. 바뀐 조항에 동의하지 않으시면 시행일 전까지 고객센터로 알려 주세요.</p>`,
    )
    .join('');

const notices = (now: Date): CustomerCenterNoticeItem[] =>
  [
    {
      type: 'notice',
      title: '연말연시 고객센터 운영 시간 안내',
      daysAgo: 4,
      contents:
        '<p>안녕하세요, 카브린입니다.</p><p>12월 31일과 1월 1일에는 고객센터가 쉬어요. 긴급출동은 평소처럼 24시간 이용하실 수 있어요.</p>' +
        // As an editor's program writes it.
        '<table><tbody><tr><th>지역</th><th>시간</th><th>견인 요금</th></tr><tr><td rowspan="2">서울</td><td>낮</td><td><span style="text-decoration: line-through;">50,000원</span> 40,000원</td></tr><tr><td>밤</td><td>60,000원</td></tr></tbody></table>',
    },
    {
      type: 'event',
      title: '겨울철 타이어 점검 이벤트',
      daysAgo: 9,
      contents: '<p>공지 목록에는 나오지 않는 글이에요.</p>',
    },
    {
      type: 'notice',
      title: '개인정보 처리방침 개정 안내',
      daysAgo: 21,
      contents:
        '<p>개인정보 처리방침이 바뀌어요.</p><ul><li>위탁 업체 목록 갱신</li><li>보관 기간 설명 추가</li></ul><p>설정의 약관 메뉴에서 전문을 볼 수 있어요.</p>' +
        revisedArticles('개인정보 처리방침'),
    },
    {
      type: 'notice',
      title: '위치기반서비스 이용약관 개정 안내',
      daysAgo: 35,
      contents: `<p>위치기반서비스 이용약관이 바뀌어요.</p>${revisedArticles('위치기반서비스 이용약관')}`,
    },
    {
      type: 'notice',
      title: '지출 기록에 월별 통계가 생겼어요',
      daysAgo: 48,
      contents: '<p>이번 달에 차에 쓴 돈을 항목별로 한눈에 비교해 보세요.</p>',
    },
  ].map(({ daysAgo, ...notice }) => ({ ...notice, createdAt: `${koreanDay(now, -daysAgo)}T01:00:00.000Z` }));

export const seedMenu = ({ now }: SeedOptions) => ({
  banners: banners(now),
  notices: notices(now),
  notifications: notifications(now),
});
