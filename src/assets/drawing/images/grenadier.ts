import { car } from '../car/car';
import { tone } from '../colours';
import { benefits, drawingBlock, group, poster, section, themes, WIDTH } from '../poster';
import { ridge } from '../scenery';
import { circle, picture, rect, stroke, textLine, translate, verticalGradient } from '../svg';

const { sand, white } = themes;
const tall = (height: number, draw: () => string) => picture(WIDTH, height, draw, 2);
const offRoader = (x: number, y: number, length: number, colour = '#E9E4D6') =>
  translate(x, y, car({ length, colour, body: 'offRoader', angle: -42 }));
const centred = (text: string, y: number, size: number, colour: string = tone.white, weight: 500 | 700 | 800 = 700) =>
  textLine(text, WIDTH / 2, y, { size, weight, colour, align: 'middle' });

/** Mountains at dusk with the car in front; `ground` is the height at which it stands. */
const mountains = (height: number, ground: number, length: number) =>
  [
    verticalGradient('dusk', WIDTH, height, '#26332F', '#8E9A7C'),
    circle(322, ground - 210, 20, '#F4E3B2', 'opacity=".85"'),
    ridge(WIDTH, ground - 130, '#55645A'),
    ridge(WIDTH, ground - 70, '#6F7B62'),
    rect(0, ground - 40, WIDTH, height, '#A59A7A'),
    offRoader(WIDTH / 2, ground, length),
  ].join('');

const banner = (height: number, size: number, lines: readonly string[], length: number) =>
  picture(335, height, () =>
    [
      `<clipPath id="card"><rect width="335" height="${height}" rx="12"/></clipPath><g clip-path="url(#card)">`,
      verticalGradient('dusk', 335, height, '#2C3B3A', '#7A8471'),
      offRoader(335 - length * 0.52, height * 0.84, length),
      '</g>',
      ...lines.map((line, index) =>
        textLine(line, 18, height / 2 + size * 0.36 + (index - (lines.length - 1) / 2) * size * 1.45, {
          size,
          weight: 700,
          colour: tone.white,
        }),
      ),
    ].join(''),
  );

/** Pictures of the promoted off-road model. */
export const grenadierImages = {
  'grenadier-home-banner': banner(140, 18, ['오프로드를 위한', '단 하나의 SUV'], 170),
  'grenadier-360': picture(40, 28, () =>
    [
      stroke('M28 7.500c5.500 1.200 9 3.700 9 6.500 0 4.400-7.600 8-17 8S3 18.400 3 14s7.600-8 17-8', '#00142C', 2.4),
      '<path d="M18.500 1.200l7.500 4.800-7.500 4.800z" fill="#00142C"/>',
    ].join(''),
  ),
  grenadier_home: tall(560, () =>
    [
      mountains(560, 420, 300),
      centred('길이 끝나는 곳에서', 82, 26),
      centred('시작되는 여행', 118, 26),
      centred('카브린에서만 만나는 구매 혜택', 150, 15, '#DDE3D6', 500),
    ].join(''),
  ),
  // The cars on offer lie over its lower half.
  img_header_grenadier_top: tall(534, () =>
    [
      verticalGradient('dusk', WIDTH, 534, '#1C2723', '#69765F'),
      ridge(WIDTH, 330, '#3B4A42'),
      ridge(WIDTH, 430, '#4F5D4C'),
      centred('GRENADIER', 128, 34, tone.white, 800),
      centred('어디든 갈 수 있는 오프로드 SUV', 162, 16, '#DDE3D6', 500),
    ].join(''),
  ),
  'img_grenadier-event_1': tall(960, () =>
    poster(960, sand, [
      section(
        sand,
        ['더블혜택', ['카브린에서 사면', '혜택이 두 배']],
        drawingBlock(
          220,
          ridge(WIDTH, 96, '#E3DAC6') + rect(0, 150, WIDTH, 620, '#F3ECDD') + offRoader(WIDTH / 2, 178, 320, '#8B8F7A'),
        ),
      ),
      group(
        benefits(sand, [
          ['wrapped-gift', '구매 혜택', '상담 때 조건을 자세히 안내해요'],
          ['wrench', '관리 혜택', '출고 뒤 내 차 관리까지 이어져요'],
          ['camping', '여행 혜택', '첫 오프로드 여행을 함께 준비해요'],
        ]),
        section(sand, ['', [], ['혜택은 재고와 시기에 따라 달라질 수 있어요']]),
      ),
    ]),
  ),
  'img_grenadier-event_2': tall(630, () =>
    poster(630, white, [
      section(
        white,
        ['기본혜택', ['누구나 받는 혜택']],
        benefits(white, [
          ['clipboard', '무료 구매 상담', '담당자가 처음부터 끝까지'],
          ['automobile', '시승 안내', '가까운 전시장을 연결해요'],
          ['coin', '금융 상담', '할부와 리스를 비교해요'],
          ['delivery-truck', '인도 안내', '차를 받는 날까지 챙겨 드려요'],
        ]),
      ),
    ]),
  ),
  'img_grenadier-event_3': tall(980, () =>
    [
      mountains(980, 810, 335),
      centred('차량소개', 78, 15, '#F4E3B2'),
      centred('일하기 위해 태어난 차', 122, 30, tone.white, 800),
      ...[
        '튼튼한 사다리형 프레임',
        '언제나 네 바퀴로 달리는 힘',
        '물과 흙에 강한 실내',
        '깊이 800mm 물길도 건너는 힘',
        '3,500kg까지 끄는 견인력',
      ].map(
        (text, index) =>
          rect(48, 176 + index * 66, 279, 52, tone.white, 26, 'opacity=".14"') +
          centred(text, 207.5 + index * 66, 17, tone.white, 500),
      ),
    ].join(''),
  ),
};
