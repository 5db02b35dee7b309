import type { NewCarOption } from '@/api/rest/newCar.types';
import type { Grade } from '../new-car-catalogue/catalogue';

const paints: [name: string, price: number][] = [
  ['크리스탈 화이트', 80_000],
  ['미드나잇 블랙', 0],
  ['어반 그레이', 0],
  ['문라이트 실버', 0],
  ['오션 블루', 0],
  ['루비 레드', 150_000],
  ['포레스트 그린', 100_000],
  ['사하라 베이지', 0],
];

/** Dearer cars come in more colours. */
export const exteriorsOf = ({ price }: Grade) => paints.slice(0, Math.min(paints.length, 4 + Math.round(price / 1e7)));
export const interiors = ['블랙', '브라운'];

type Extra = { name: string; price?: number; not?: number[]; needs?: number[] };

/** Options by their position: some rule each other out, some need another one. */
const extras: Extra[] = [
  { name: '파노라마 선루프', price: 1_150_000, not: [7] },
  { name: '드라이브 어시스트 패키지', price: 1_290_000 },
  { name: '내비게이션 패키지', price: 1_400_000 },
  { name: '프리미엄 사운드', price: 690_000, needs: [2] },
  { name: '빌트인 캠', needs: [2] },
  { name: '18인치 휠', price: 490_000, not: [6] },
  { name: '19인치 휠', price: 790_000, not: [5] },
  { name: '투톤 루프', price: 350_000, not: [0] },
  { name: '주차 보조 패키지', price: 980_000, needs: [1, 2] },
];

/** Makers abroad build what the buyer cannot choose. */
export function optionsOf({ id, model }: Grade): NewCarOption[] {
  if (!model.brand.isDomestic) return [];
  const named = (position: number) => ({
    option_id: id * 100 + position + 1,
    option_name: extras[position]?.name ?? '',
  });
  return extras.map(({ price, not = [], needs = [] }, position) => ({
    ...named(position),
    option_price: price ?? null,
    excluded_option_list: not.map(named),
    required_option_list: needs.map(named),
    parent_option_list: [...extras.keys()].filter((other) => extras[other]?.needs?.includes(position)).map(named),
  }));
}
