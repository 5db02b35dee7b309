import { car } from '../car/car';
import { type Block, benefits, drawingBlock, type PosterTheme, poster, section, steps, themes, WIDTH } from '../poster';
import { picture, rect, textLine, translate, verticalGradient } from '../svg';

const offRoader = (x: number, y: number, length: number, colour: string, angle = -42) =>
  translate(x, y, car({ length, colour, body: 'offRoader', angle }));

const koreaPack = () =>
  [
    verticalGradient('page', WIDTH, 500, '#F5F6F8', '#DDE1DA'),
    offRoader(WIDTH / 2, 250, 310, '#ECEBE6', -40),
    ...['사다리', '루프 레일', '견인 고리', '올터레인 타이어'].map((name, index) => {
      const [x, y] = [24 + (index % 2) * 170, 330 + Math.floor(index / 2) * 66];
      return (
        rect(x, y, 157, 54, '#FFFFFF', 12) +
        textLine(name, x + 78.5, y + 33, { size: 16, weight: 700, colour: '#00142C', align: 'middle' })
      );
    }),
  ].join('');

const page = (height: number, theme: PosterTheme, blocks: readonly Block[]): Block => ({
  height,
  shape: poster(height, theme, blocks),
});

/** The printed catalogue, from its cover to its last page. */
const catalogue = () => {
  const { night, sand, white } = themes;
  const pages = [
    page(620, night, [
      section(
        night,
        ['GRENADIER', ['일하기 위해', '태어난 차']],
        drawingBlock(170, offRoader(WIDTH / 2, 150, 300, '#ECEBE6')),
      ),
      section(night, ['', [], ['길이 끝나는 곳에서도 멈추지 않도록']]),
    ]),
    page(640, white, [
      section(
        white,
        ['차체', ['튼튼한 뼈대']],
        benefits(white, [
          ['gear', '사다리형 프레임', '비틀림에 강한 박스 단면'],
          ['wrench', '앞뒤 일체형 차축', '험한 길에서도 땅을 놓치지 않는 바퀴'],
          ['package', '화물 적재', '평평한 바닥과 고정 고리'],
        ]),
      ),
    ]),
    page(620, sand, [
      section(sand, ['색상', ['두 가지 빛깔']], drawingBlock(150, offRoader(WIDTH / 2, 130, 260, '#2B3036', -60))),
      section(sand, ['', [], ['스코티시 화이트 · 잉키 블랙']]),
    ]),
    page(560, white, [
      section(white, ['구매', ['이렇게 만나요']], steps(white, ['시승 신청', '금융 상담', '계약', '차량 인도'])),
    ]),
  ];
  let height = 0;
  const shapes = pages.map((each) => {
    const top = height;
    height += each.height;
    return translate(0, top, each.shape);
  });
  return shapes.join('');
};

/** The showroom's pictures with texts in them, by their file's name. */
export const showroomPages = {
  'grenadier-korea-pack-1.png': picture(WIDTH, 500, koreaPack),
  'grenadier-catalog.jpg': picture(WIDTH, 2440, catalogue, 2),
};
