import { areaOf, hasHouses, houseOn } from './addresses';
import { metresBetween, type Point, seededRandom } from './ground';
import { type Rank, streets } from './streets';

/** The address of a house, where a shop or another place can be put. */
export type Spot = {
  point: Point;
  /** "서울 강남구 테헤란로 152" */
  address: string;
  city: string;
  /** The quarter, with a word that tells its spots apart: "역삼중앙". */
  areaName: string;
  /** A random number from 0 to 1, always the same for the same `key`. */
  random: (key: number) => number;
};

const NAME_SUFFIXES = ['', '중앙', '제일', '대로', '으뜸', '새빛', '한마음', '우리', '미소', '큰길', '햇살', '나루'];

/** "역삼", "역삼중앙" … and, when all suffixes are used, "역삼2", "역삼중앙2" … */
function createAreaName(quarter: string, spotsBefore: number) {
  const round = Math.floor(spotsBefore / NAME_SUFFIXES.length) + 1;
  return `${quarter.replace(/동$/, '')}${NAME_SUFFIXES[spotsBefore % NAME_SUFFIXES.length]}${round > 1 ? round : ''}`;
}

export type SpotsOptions = {
  count: number;
  /** Another seed puts the spots at other places. */
  seed: number;
  /** Metres between two of them. */
  minDistance: number;
  streetRanks?: readonly Rank[];
};

/** Spots on streets of the given ranks, in a random but fixed order. */
export function spots({ count, seed, minDistance, streetRanks = ['wide', 'street'] }: SpotsOptions): Spot[] {
  const stretches = streets.flatMap((street, index) =>
    streetRanks.includes(street.rank)
      ? street.line.slice(1).map((_, stretch) => ({ street, stretch, order: seededRandom(seed, index, stretch) }))
      : [],
  );
  const result: Spot[] = [];
  const spotsByQuarter = new Map<string, number>();
  for (const { street, stretch, order } of stretches.sort((a, b) => a.order - b.order)) {
    // A house in the middle part of the stretch, on the left and on the right in turns.
    const { house, point } = houseOn(street, stretch, 0.3 + seededRandom(seed, order) * 0.4, stretch % 2 === 0);
    if (!hasHouses(point) || result.some((spot) => metresBetween(point, spot.point) < minDistance)) continue;
    const { area, city, quarter } = areaOf(point);
    const spotsBefore = spotsByQuarter.get(quarter) ?? 0;
    spotsByQuarter.set(quarter, spotsBefore + 1);
    result.push({
      point,
      address: `${area} ${house}`,
      city,
      areaName: createAreaName(quarter, spotsBefore),
      random: (key) => seededRandom(seed, Math.round(point[0]), Math.round(point[1]), key),
    });
    if (result.length === count) break;
  }
  return result;
}
