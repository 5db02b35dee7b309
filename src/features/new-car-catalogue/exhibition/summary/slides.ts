import { exhibitionFile } from '../media';

export type GrenadierSlide = {
  image: string;
  /** The part of the car, or what is measured. */
  title: string;
  /** The feature's name, or the measured figure. */
  subTitle: string;
  desc: string;
};

type Texts = readonly [title: string, subTitle: string, desc: string];
const slidesOf = (part: string, slides: readonly Texts[]): GrenadierSlide[] =>
  slides.map(([title, subTitle, desc], index) => ({
    image: exhibitionFile(`${part}-${index + 1}.png`),
    title,
    subTitle,
    desc,
  }));

export const GRENADIER_ANGLE_LIST = slidesOf('angle', [
  ['최저지상고', '264mm', '차체의 가장 낮은 곳과 지면 사이의 높이'],
  ['접근각', '35.5°', '앞범퍼가 닿지 않고 오를 수 있는 경사'],
  ['브레이크오버각', '28.2°', '바닥이 닿지 않고 넘을 수 있는 언덕'],
  ['이탈각', '36.1°', '뒷범퍼가 닿지 않고 내려올 수 있는 경사'],
  ['도하 깊이', '800mm', '안전하게 건널 수 있는 물의 깊이'],
]);

export const GRENADIER_EXTERIOR_LIST = slidesOf('exterior', [
  ['루프', '탈착식 루프 글라스', '앞좌석 위 유리 두 장을 열거나 떼어낼 수 있습니다. 차 안에서 하늘이 그대로 보입니다.'],
  ['차체', '프레임 섀시 컬러', '사다리형 프레임에 색을 입혔습니다. 차체 아래로 보이는 튼튼한 뼈대가 돋보입니다.'],
  ['휠 · 타이어', '알로이 휠', '가볍고 단단한 휠입니다. 험한 길에서도 충격을 고르게 나눕니다.'],
  ['휠 · 타이어', '잠금식 휠 너트', '전용 공구로만 풀 수 있습니다. 세워 둔 차의 휠을 지켜줍니다.'],
  ['휠 · 타이어', '올터레인 타이어', '포장도로와 흙길을 가리지 않습니다. 젖은 노면에서도 접지력을 유지합니다.'],
  ['적재', '접근용 사다리', '뒷문에 달린 사다리로 지붕에 오릅니다. 루프 위의 짐을 쉽게 싣고 내립니다.'],
  ['차체', '3열 측면 창', '짐칸까지 빛이 들어옵니다. 뒤쪽 시야도 한층 넓어집니다.'],
  ['적재', '스페어 휠 수납함', '스페어 휠 안쪽의 잠금식 보관함입니다. 젖거나 흙 묻은 장비를 넣기 좋습니다.'],
  ['차체', '외부 유틸리티 벨트', '문 옆을 따라 이어진 레일입니다. 공구와 장비를 원하는 자리에 고정합니다.'],
]);

export const GRENADIER_INTERIOR_LIST = slidesOf('interior', [
  ['시트', '가죽 트림과 앞좌석 열선', '오래 앉아도 편안한 가죽 시트입니다. 추운 아침에도 금세 따뜻해집니다.'],
  ['시트', '가죽 드라이버 팩', '스티어링 휠과 손잡이를 가죽으로 감쌌습니다. 손이 닿는 곳마다 감촉이 다릅니다.'],
  ['수납', '잠금식 센터 수납함', '귀중품을 넣고 잠글 수 있습니다. 팔걸이로도 넉넉합니다.'],
  ['계기', '나침반과 고도계', '지금 향하는 곳과 높이를 바늘로 보여줍니다. 신호가 닿지 않는 곳에서도 믿을 수 있습니다.'],
  ['바닥', '유틸리티 플로어와 배수 밸브', '흙투성이가 되어도 물로 씻어내면 됩니다. 배수 밸브로 물이 빠집니다.'],
  ['바닥', '카펫 플로어 매트', '도심에서는 깔아 두면 포근합니다. 떼어내고 씻기도 쉽습니다.'],
]);
