import { areaOf, hasHouses, houseOn } from './addresses';
import { chance, metresBetween, type Point } from './ground';
import { type Rank, streets } from './streets';

/** The address of a house, where a shop or another place can be put. */
export type Spot = {
  point: Point;
  /** "서울 강남구 테헤란로 152" */
  address: string;
  city: string;
  /** A name that tells the spot from the others: "역삼중앙". */
  called: string;
  /** Always the same number between 0 and 1 for the same question. */
  luck: (question: number) => number;
};

const WORDS = ['', '중앙', '제일', '대로', '으뜸', '새빛', '한마음', '우리', '미소', '큰길', '햇살', '나루'];

/** "역삼", "역삼중앙" … and, when the words have run out, "역삼2", "역삼중앙2" … */
function nameIn(quarter: string, before: number) {
  const round = Math.floor(before / WORDS.length) + 1;
  return `${quarter.replace(/동$/, '')}${WORDS[before % WORDS.length]}${round > 1 ? round : ''}`;
}

/** `count` spots on streets of the given ranks, in a random but fixed order and at least `apart` metres apart. */
export function spots(count: number, seed: number, ranks: readonly Rank[], apart: number): Spot[] {
  const stretches = streets.flatMap((street, index) =>
    ranks.includes(street.rank)
      ? street.line.slice(1).map((_, stretch) => ({ street, stretch, luck: chance(seed, index, stretch) }))
      : [],
  );
  const found: Spot[] = [];
  const seen = new Map<string, number>();
  for (const { street, stretch, luck } of stretches.sort((one, other) => one.luck - other.luck)) {
    const { house, point } = houseOn(street, stretch, 0.3 + chance(seed, luck) * 0.4, stretch % 2 === 0);
    if (!hasHouses(point) || found.some((other) => metresBetween(point, other.point) < apart)) continue;
    const { area, city, quarter } = areaOf(point);
    const before = seen.get(quarter) ?? 0;
    seen.set(quarter, before + 1);
    found.push({
      point,
      address: `${area} ${house}`,
      city,
      called: nameIn(quarter, before),
      luck: (question) => chance(seed, Math.round(point[0]), Math.round(point[1]), question),
    });
    if (found.length === count) break;
  }
  return found;
}
