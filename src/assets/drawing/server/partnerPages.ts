import { carInBox } from '../car/car';
import { benefits, drawingBlock, type PosterTheme, poster, questions, section, steps, themes, WIDTH } from '../poster';
import { circle, emblemAt, type Picture, picture, textLine, translate } from '../svg';

type Page = {
  /** Width to height, as the app's screens expect it. */
  ratio: number;
  ground: PosterTheme;
  /** The small line above the title. */
  caption: string;
  title: readonly string[];
  /** The name of the picture at the page's end. */
  emblem: string;
  colour: string;
  points: Parameters<typeof benefits>[1];
  steps: readonly string[];
  answers: Parameters<typeof questions>[1];
};

/** The partners' long pages, by their file's name. */
const pages: Record<string, Page> = {
  'chauffeur_1_20240122.png': {
    ratio: 0.13190291945128385,
    ground: themes.green,
    caption: '카브린 대리',
    title: ['첫 이용이라면', '1만원 쿠폰'],
    emblem: 'ticket',
    colour: '#00BF6F',
    points: [
      ['money-bag', '미리 보는 요금', '부르기 전에 금액을 확인해요'],
      ['world-map', '실시간 위치', '기사님이 어디쯤 왔는지 보여요'],
      ['credit-card', '자동 결제', '도착하면 알아서 계산돼요'],
    ],
    steps: ['쿠폰 받기', '출발지와 도착지 정하기', '기사님과 편하게 귀가하기'],
    answers: [
      ['쿠폰은 언제까지 쓸 수 있나요?', '받은 날부터 30일 동안 쓸 수 있어요'],
      ['들렀다 갈 수도 있나요?', '부를 때 경유지를 한 곳 더할 수 있어요'],
    ],
  },
  'gotcha_20230330v2.png': {
    ratio: 0.07259528130671507,
    ground: themes.blue,
    caption: '방문세차',
    title: ['주차된 그 자리에서', '깨끗해지는 내 차'],
    emblem: 'sponge',
    colour: '#0084FF',
    points: [
      ['droplet', '물 없이도 반짝', '주차장에서도 할 수 있어요'],
      ['alarm-clock', '원하는 시간에', '일하는 동안 끝나 있어요'],
      ['camera', '사진으로 확인', '세차 전후를 보내 드려요'],
    ],
    steps: ['차량과 위치 입력하기', '시간 고르기', '깨끗해진 차 타기'],
    answers: [
      ['차 키를 맡겨야 하나요?', '외부 세차는 키 없이도 할 수 있어요'],
      ['지하 주차장도 되나요?', '물을 거의 쓰지 않아 어디서나 괜찮아요'],
      ['비가 오면 어떻게 되나요?', '원하는 날로 무료로 바꿔 드려요'],
      ['얼마나 걸리나요?', '차 크기에 따라 40분에서 1시간이에요'],
    ],
  },
  'loan_comparison_20240320.png': {
    ratio: 0.22495500899820037,
    ground: themes.sand,
    caption: '추천금융',
    title: ['나에게 맞는', '금리 비교'],
    emblem: 'coin',
    colour: '#E8A317',
    points: [['bar-chart', '한 번에 비교', '여러 곳의 조건을 나란히']],
    steps: ['간단한 정보 입력하기', '조건 비교하고 고르기'],
    answers: [['조회하면 신용점수가 내려가나요?', '조회만으로는 달라지지 않아요']],
  },
  'kcar_20230703v2.png': {
    ratio: 0.12162162162162163,
    ground: themes.green,
    caption: '내차팔기',
    title: ['집 앞에서 끝내는', '내 차 팔기'],
    emblem: 'money-bag',
    colour: '#2F6FD0',
    points: [
      ['house', '방문 견적', '원하는 곳으로 찾아가요'],
      ['handshake', '바로 거래', '금액이 맞으면 그 자리에서'],
      ['clipboard', '서류 걱정 없이', '명의 이전까지 도와드려요'],
    ],
    steps: ['차량번호 입력하기', '방문 날짜 정하기', '견적 받고 판매하기'],
    answers: [
      ['견적만 받아도 되나요?', '마음에 들 때만 판매하면 돼요'],
      ['돈은 언제 받나요?', '차를 넘기는 그날 바로 입금돼요'],
    ],
  },
  'Cartree_20230404v2.png': {
    ratio: 0.15425750719868367,
    ground: themes.white,
    caption: '차량폐차',
    title: ['복잡한 폐차', '대신해 드려요'],
    emblem: 'recycling-symbol',
    colour: '#7C8592',
    points: [
      ['delivery-truck', '무료 견인', '차가 있는 곳으로 가요'],
      ['page-facing-up', '말소 대행', '서류 처리까지 한 번에'],
    ],
    steps: ['차량 정보 입력하기', '견적 확인하기', '견인 날짜 정하기'],
    answers: [['필요한 서류가 있나요?', '자동차등록증과 신분증이면 충분해요']],
  },
};

/** The height of the sections that every page has. */
const BASIC_HEIGHT = 2000;
/** Long pages have room for more: a chapter for each point and each step. */
const CHAPTER_HEIGHT = 500;

function draw(page: Page, height: number) {
  const { ground, caption, title, emblem, colour, points } = page;
  const parkedCar = drawingBlock(130, translate(42, 0, carInBox(290, 130, { colour })));
  const drawEmblem = (name: string) => drawingBlock(150, emblemAt(name, (WIDTH - 140) / 2, 0, 140));
  const drawNumber = (number: number) =>
    drawingBlock(
      150,
      circle(WIDTH / 2, 70, 70, ground.accent) +
        textLine(String(number), WIDTH / 2, 96, { size: 72, weight: 800, colour: '#FFFFFF', align: 'middle' }),
    );
  const chapters = [
    ...points.map(([name, heading, text]) => section(ground, ['', [heading], [text]], drawEmblem(name))),
    ...page.steps.map((text, index) => section(ground, ['이용 방법', [text]], drawNumber(index + 1))),
  ].slice(0, Math.max(0, Math.floor((height - BASIC_HEIGHT) / CHAPTER_HEIGHT)));
  const hasStepChapters = chapters.length > points.length;
  const blocks = [
    section(ground, [caption, title], parkedCar),
    ...chapters,
    section(ground, ['이런 점이 좋아요', ['편하고 빠르게']], benefits(ground, points)),
    ...(hasStepChapters ? [] : [section(ground, ['이용 방법', ['어렵지 않아요']], steps(ground, page.steps))]),
    section(ground, ['자주 묻는 질문', ['궁금해요']], questions(ground, page.answers)),
    drawEmblem(emblem),
  ];
  return poster(height, ground, blocks);
}

export const partnerPages: Record<string, Picture> = Object.fromEntries(
  Object.entries(pages).map(([file, page]) => {
    const height = Math.round(WIDTH / page.ratio);
    return [file, picture(WIDTH, height, () => draw(page, height), 2)];
  }),
);
