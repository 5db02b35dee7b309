import type { Grade } from './catalogue';

/** `position`: 1 exterior, 2 interior. */
type Colour = { id: number; name: string; price: number; position: 1 | 2 };

const paints: [name: string, price: number][] = [
  ['크리스탈 화이트', 80_000],
  ['미드나잇 블랙', 0],
  ['어반 그레이', 0],
  ['문라이트 실버', 0],
  ['오션 블루', 0],
  ['루비 레드', 150_000],
  ['포레스트 그린', 100_000],
  ['사하라 베이지', 0],
  ['선셋 오렌지', 150_000],
  ['라임 옐로우', 150_000],
];
/** There is no picture of a car in this colour. */
export const PAINT_WITHOUT_CAR = '문라이트 실버';
const interiors = ['블랙', '브라운'];

/** Exterior colours, then interior ones. Dearer cars come in more exterior colours. */
export function coloursOf({ id, price }: Grade): Colour[] {
  const exteriors = paints.slice(0, 4 + Math.round(price / 1e7));
  return [
    ...exteriors.map(([name, cost], index) => ({ id: id * 100 + 50 + index, name, price: cost, position: 1 as const })),
    ...interiors.map((name, index) => ({ id: id * 100 + 100 + index, name, price: 0, position: 2 as const })),
  ];
}

type OptionSeed = { name: string; price?: number; excludes?: number[]; needs?: number[] };

/**
 * All options that can be ordered. `excludes` and `needs` hold positions in this list: options that cannot be combined
 * with this one, and options of which it needs at least one.
 */
const optionSeeds: OptionSeed[] = [
  { name: '파노라마 선루프', price: 1_150_000, excludes: [7] },
  { name: '드라이브 어시스트 패키지', price: 1_290_000 },
  { name: '내비게이션 패키지', price: 1_400_000 },
  { name: '프리미엄 사운드', price: 690_000, needs: [2] },
  { name: '빌트인 캠', needs: [2], excludes: [8] },
  { name: '18인치 휠', price: 490_000, excludes: [6] },
  { name: '19인치 휠', price: 790_000, excludes: [5] },
  { name: '투톤 루프', price: 350_000, excludes: [0] },
  { name: '주차 보조 패키지', price: 980_000, needs: [1, 2], excludes: [4] },
];

type Named = { id: number; name: string };
export type SelectableOption = Named & {
  /** Missing for options whose price is told at the consultation. */
  price?: number;
  /**
   * `excluded`: cannot be combined with this option. `required`: this option needs at least one of them. `parents`:
   * they need this option.
   */
  excluded: Named[];
  required: Named[];
  parents: Named[];
};

/** The options that can be ordered for a grade. The first grade of a model has the fewest, imported cars have none. */
export function optionsOf({ id, model }: Grade): SelectableOption[] {
  if (!model.brand.isDomestic) return [];
  const seeds = id % 100 === 1 ? optionSeeds.slice(0, 4) : optionSeeds;
  const optionAt = (position: number) => ({ id: id * 100 + position + 1, name: seeds[position]?.name ?? '' });
  const optionsAt = (positions: number[] = []) => positions.filter((position) => seeds[position]).map(optionAt);
  return seeds.map(({ price, excludes, needs }, position) => ({
    ...optionAt(position),
    price,
    excluded: optionsAt(excludes),
    required: optionsAt(needs),
    parents: optionsAt([...seeds.keys()].filter((parent) => seeds[parent]?.needs?.includes(position))),
  }));
}

const modelEquipment = [
  '전방 충돌방지 보조',
  '차로 유지 보조',
  '후방 모니터',
  'LED 헤드램프',
  '1열 열선시트',
  '스마트키',
  '오토 에어컨',
];
const gradeEquipment = ['1열 통풍시트', '전동 트렁크', '헤드업 디스플레이', '서라운드 뷰 모니터'];

/**
 * The default options: first those of every car of the model (type 1), then those of this grade alone (type 2). Dearer
 * grades have more.
 */
export const defaultOptionsOf = ({ id }: Grade) =>
  [
    ...modelEquipment.map((name) => ({ name, type: 1 })),
    ...gradeEquipment.slice(0, (id % 100) - 1).map((name) => ({ name, type: 2 })),
  ].map((option, index) => ({ id: id * 100 + index + 1, ...option }));
