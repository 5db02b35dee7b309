import { grades } from './catalogue';

type CurationSeed = { keyword: string; title: string; description: string; models: string[] };

/**
 * Keep their number odd, so that the local app shows this case: the home splits them into two rows, and the second row
 * gets one more than the first.
 */
const seeds: CurationSeed[] = [
  {
    keyword: '첫차로 좋은',
    title: '처음이라 더 신중한 당신에게',
    description: '운전하기 쉽고 유지비도 가벼운 차만 골랐어요. 보험료까지 생각하면 이만한 선택이 없어요.',
    models: ['캐스퍼', '모닝', '아반떼 (CN7)', '셀토스', '트랙스 크로스오버', 'K3'],
  },
  {
    keyword: '아이와 함께',
    title: '카시트 두 개도 넉넉하게',
    description: '뒷좌석이 넓고 문이 크게 열려 매일 아침이 편해지는 패밀리카예요.',
    models: ['카니발 (KA4)', '싼타페 (MX5)', '쏘렌토 (MQ4)', '팰리세이드', '스타리아', '시에나', 'XC90'],
  },
  {
    keyword: '차박 캠핑',
    title: '접으면 방이 되는 차',
    description: '평평하게 눕는 시트와 높은 천장, 짐을 다 싣고도 두 사람이 누울 자리가 남아요.',
    models: ['팰리세이드', '카니발 (KA4)', '그레나디어', '랭글러', '디펜더', '브롱코'],
  },
  {
    keyword: '3천만 원대',
    title: '예산 안에서 가장 알찬 차',
    description: '옵션을 조금 더해도 4천만 원을 넘지 않는 인기 모델을 모았어요.',
    models: ['그랜저 (GN7)', 'K8', '싼타페 (MX5)', '쏘렌토 (MQ4)', '그랑 콜레오스', 'EV3', '액티언'],
  },
  {
    keyword: '기름값 걱정 없는',
    title: '한 번 넣고 천 킬로미터',
    description: '막히는 길에서 더 빛나는 하이브리드, 주유소 가는 날이 줄어들어요.',
    models: ['프리우스', '캠리', 'ES', '라브4', '어코드', '408'],
  },
  {
    keyword: '전기차 입문',
    title: '충전이 처음이어도 괜찮아요',
    description: '주행거리와 충전 속도가 넉넉해서 생활이 달라지지 않는 전기차예요.',
    models: ['아이오닉 5', 'EV6', '모델 Y', 'EV3', '폴스타 4', '아토 3', 'iX'],
  },
  {
    keyword: '골프백 4개',
    title: '주말 라운딩도 한 차로',
    description: '골프백 네 개를 비스듬히 쌓지 않아도 되는 트렁크만 모았어요.',
    models: ['카니발 (KA4)', 'GV80', 'X7 (G07)', '에스컬레이드'],
  },
  {
    keyword: '출퇴근 세단',
    title: '매일 두 시간을 편안하게',
    description: '조용한 실내와 똑똑한 차로 유지 기능이 퇴근길을 쉬는 시간으로 바꿔 줘요.',
    models: ['쏘나타 디 엣지', 'K5 (DL3)', 'G80 (RG3)', '5시리즈 (G60)', 'E-클래스 (W214)', 'S90'],
  },
  {
    keyword: '꿈의 드림카',
    title: '언젠가는, 어쩌면 지금',
    description: '시동을 거는 순간부터 설레는 차들이에요. 구경은 공짜니까요.',
    models: ['911', '파나메라', '컨티넨탈 GT', '레인지로버', 'S-클래스 (W223)', '타이칸'],
  },
];

/** The first grade of each named model, which is its cheapest. */
const carsOf = ({ models }: CurationSeed) =>
  models.flatMap((name) => grades.find(({ model }) => model.name === name) ?? []);

export const curations = seeds.map((seed, index) => ({ ...seed, id: index + 1, grades: carsOf(seed) }));
