import { car } from '@/assets/drawing/car/car';
import { type Ground, gains, grounds, poster, section, stage, steps, WIDTH } from '@/assets/drawing/poster';
import { at, type Picture, picture, thing } from '@/assets/drawing/svg';
import type { Asked } from './asked';

type Page = {
  /** Width to height, as the app's screens expect it. */
  ratio: number;
  ground: Ground;
  small: string;
  large: readonly string[];
  about: string;
  colour: string;
  points: Parameters<typeof gains>[1];
  steps: readonly string[];
};

/** The partners' long pages, by a word of their file's name. */
const pages: Record<string, Page> = {
  chauffeur: {
    ratio: 0.13190291945128385,
    ground: grounds.green,
    small: '카브린 대리',
    large: ['첫 이용이라면', '1만원 쿠폰'],
    about: 'ticket',
    colour: '#00BF6F',
    points: [
      ['money-bag', '미리 보는 요금', '부르기 전에 금액을 확인해요'],
      ['world-map', '실시간 위치', '기사님이 어디쯤 왔는지 보여요'],
      ['credit-card', '자동 결제', '도착하면 알아서 계산돼요'],
    ],
    steps: ['쿠폰 받기', '출발지와 도착지 정하기', '기사님과 편하게 귀가하기'],
  },
  gotcha: {
    ratio: 0.07259528130671507,
    ground: grounds.blue,
    small: '방문세차',
    large: ['주차된 그 자리에서', '깨끗해지는 내 차'],
    about: 'sponge',
    colour: '#0084FF',
    points: [
      ['droplet', '물 없이도 반짝', '주차장에서도 할 수 있어요'],
      ['alarm-clock', '원하는 시간에', '일하는 동안 끝나 있어요'],
      ['camera', '사진으로 확인', '세차 전후를 보내 드려요'],
    ],
    steps: ['차량과 위치 입력하기', '시간 고르기', '깨끗해진 차 타기'],
  },
  loan: {
    ratio: 0.22495500899820037,
    ground: grounds.sand,
    small: '추천금융',
    large: ['나에게 맞는', '금리 비교'],
    about: 'coin',
    colour: '#E8A317',
    points: [['bar-chart', '한 번에 비교', '여러 곳의 조건을 나란히']],
    steps: ['간단한 정보 입력하기', '조건 비교하고 고르기'],
  },
  kcar: {
    ratio: 0.12162162162162163,
    ground: grounds.green,
    small: '내차팔기',
    large: ['집 앞에서 끝내는', '내 차 팔기'],
    about: 'money-bag',
    colour: '#2F6FD0',
    points: [
      ['house', '방문 견적', '원하는 곳으로 찾아가요'],
      ['handshake', '바로 거래', '금액이 맞으면 그 자리에서'],
      ['clipboard', '서류 걱정 없이', '명의 이전까지 도와드려요'],
    ],
    steps: ['차량번호 입력하기', '방문 날짜 정하기', '견적 받고 판매하기'],
  },
  cartree: {
    ratio: 0.15425750719868367,
    ground: grounds.white,
    small: '차량폐차',
    large: ['복잡한 폐차', '대신해 드려요'],
    about: 'recycling-symbol',
    colour: '#7C8592',
    points: [
      ['delivery-truck', '무료 견인', '차가 있는 곳으로 가요'],
      ['page-facing-up', '말소 대행', '서류 처리까지 한 번에'],
    ],
    steps: ['차량 정보 입력하기', '견적 확인하기', '견인 날짜 정하기'],
  },
};

export const partnerPage = ({ words }: Asked): Picture => {
  const {
    ratio,
    ground,
    small,
    large,
    about,
    colour,
    points,
    steps: list,
  } = Object.entries(pages).find(([word]) => words.includes(word))?.[1] ?? (pages.chauffeur as Page);
  const height = Math.round(WIDTH / ratio);
  const parked = stage(130, at(WIDTH / 2, 98, car({ length: 290, colour, angle: -48 })));
  const emblemOf = (name: string) => stage(150, thing(name, (WIDTH - 140) / 2, 0, 140));
  const blocks = [
    section(ground, [small, large], parked),
    section(ground, ['이런 점이 좋아요', ['편하고 빠르게']], gains(ground, points)),
    section(ground, ['이용 방법', ['어렵지 않아요']], steps(ground, list)),
    emblemOf(about),
  ];
  // The longest pages tell each point once more, by itself.
  const chapters = points
    .slice(0, Math.max(0, Math.floor((height - 1900) / 500)))
    .map(([emblem, title, text]) => section(ground, ['', [title], [text]], emblemOf(emblem)));
  blocks.splice(1, 0, ...chapters);
  return picture(WIDTH, height, () => poster(height, ground, blocks), 2);
};
