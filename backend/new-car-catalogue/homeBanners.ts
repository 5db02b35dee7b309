import { koreanDay } from '../day';

type BannerSeed = {
  title: string;
  subtitle: string;
  url: string;
  /** The first and last day of its period, counted from today. */
  days?: [from: number, to: number];
};

const seeds: BannerSeed[] = [
  {
    title: '이번 달 신차 혜택<br/>한눈에 비교하세요',
    subtitle: '브랜드별 프로모션을 매일 업데이트해요',
    url: '/pages/event/new-car',
  },
  {
    title: '기다림 없이<br/>7일 만에 내 차',
    subtitle: '지금 바로 받을 수 있는 장기렌트',
    url: 'kavrin://instant-delivery/3001',
  },
  {
    title: '주말엔 어디든<br/>차박하기 좋은 차',
    subtitle: '접으면 방이 되는 SUV만 골랐어요',
    url: 'kavrin://curation/3',
  },
  {
    title: '딜러가 보낸 견적<br/>도착했나요?',
    subtitle: '받은 견적을 한곳에서 확인하세요',
    url: 'kavrin://new-car/matching-history',
  },
  { title: '지난달 특별 할인', subtitle: '끝난 이벤트예요', url: '/pages/event/new-car', days: [-40, -2] },
  { title: '다음 달 신차 소식', subtitle: '아직 시작하지 않았어요', url: '/pages/event/new-car', days: [20, 50] },
];

/** The tall banners of the new-car home, past and future ones included: the app filters them. */
export const homeBanners = (now: Date) =>
  seeds.map(({ days: [from, to] = [-10, 60], ...banner }, index) => ({
    ...banner,
    id: 101 + index,
    funnel: 'BUYCAR_NEW_WEB' as const,
    visible_from: `${koreanDay(now, from)}T00:00:00.000Z`,
    visible_to: `${koreanDay(now, to)}T00:00:00.000Z`,
    weight: 100 - index * 10,
  }));
