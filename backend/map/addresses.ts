import { metresBetween, type Point } from './ground';
import { grids, houseNumber, type Street, streets, whereCross } from './streets';
import type { Quarter } from './towns';

/** How far houses stand from the middle of a street, in metres. */
const SETBACK = { lane: 14, street: 24, wide: 32, motorway: 32 };

/** A house on the stretch between two crossings; `part` of the way from the one to the other. */
export function houseOn({ name, rank, line, from }: Street, stretch: number, part: number, isLeft: boolean) {
  const [start, end] = [line[stretch], line[stretch + 1]] as [Point, Point];
  const length = metresBetween(start, end);
  const [east, north] = [end[0] - start[0], end[1] - start[1]];
  const aside = (isLeft ? SETBACK[rank] : -SETBACK[rank]) / length;
  const point: Point = [start[0] + east * part - north * aside, start[1] + north * part + east * aside];
  const before = line
    .slice(0, stretch)
    .reduce((sum, each, index) => sum + metresBetween(each, line[index + 1] as Point), 0);
  return { house: `${name} ${houseNumber(from + before + length * part, isLeft)}`, point };
}

const byName = new Map<string, Street[]>();
for (const street of streets) byName.set(street.name, [...(byName.get(street.name) ?? []), street]);

/** "테헤란로 152", or two streets for the place where they cross: "강남대로 테헤란로". */
export function pointAt(address: string): Point {
  const [name = '', number = ''] = address.split(' ');
  if (!/^\d+$/.test(number)) return whereCross(name, number);
  const isLeft = Number(number) % 2 === 1;
  const metres = Math.floor((Number(number) - 1) / 2) * 20 + 10;
  for (const street of byName.get(name) ?? []) {
    let passed = street.from;
    for (const [stretch, end] of street.line.slice(1).entries()) {
      const length = metresBetween(street.line[stretch] as Point, end);
      if (metres >= passed && metres < passed + length)
        return houseOn(street, stretch, (metres - passed) / length, isLeft).point;
      passed += length;
    }
  }
  throw new Error(`no house ${address}`);
}

/** The streets that have houses, each with the rectangle around it, by which far ones are skipped. */
const searched = streets.flatMap((street) => {
  if (street.rank === 'motorway' || /대교$/.test(street.name)) return [];
  const [easts, norths] = [street.line.map(([east]) => east), street.line.map(([, north]) => north)];
  const box = {
    west: Math.min(...easts),
    east: Math.max(...easts),
    south: Math.min(...norths),
    north: Math.max(...norths),
  };
  return [{ street, box }];
});

export type Roadside = {
  street: Street;
  stretch: number;
  /** How far along the stretch, from 0 to 1, and the point there. */
  part: number;
  point: Point;
  isLeft: boolean;
};

/** The street on which a house at this point is numbered. */
export function roadsideOf([x, y]: Point): Roadside {
  let found: Roadside | undefined;
  let least = Number.POSITIVE_INFINITY;
  for (const { street, box } of searched) {
    // The house at the corner of a lane belongs to the street.
    const bonus = SETBACK[street.rank];
    if (Math.max(box.west - x, x - box.east, box.south - y, y - box.north) - bonus > least) continue;
    for (let stretch = 0; stretch + 1 < street.line.length; stretch += 1) {
      const [start, end] = [street.line[stretch], street.line[stretch + 1]] as [Point, Point];
      const [right, up] = [end[0] - start[0], end[1] - start[1]];
      const along = ((x - start[0]) * right + (y - start[1]) * up) / (right ** 2 + up ** 2);
      const part = Math.min(1, Math.max(0, along));
      const [east, north] = [start[0] + right * part, start[1] + up * part];
      const distance = Math.hypot(x - east, y - north) - bonus;
      if (distance >= least) continue;
      least = distance;
      found = { street, stretch, part, point: [east, north], isLeft: right * (y - start[1]) > up * (x - start[0]) };
    }
  }
  return found as Roadside;
}

const isBuilt = (quarter?: Quarter) => /houses|offices|flats/.test(quarter?.[2] ?? '');
/** Whether a point is in a quarter with houses, not on water, on a hill or in a park. */
export const hasHouses = (point: Point) => grids.some(({ quarterAt }) => isBuilt(quarterAt(point)));

const inhabited = grids.flatMap(({ town, blocks }) =>
  blocks.filter(({ quarter }) => isBuilt(quarter)).map((block) => ({ town, ...block })),
);

/** The quarter of a point or, outside of all houses, the nearest block that has some. */
function blockOf(point: Point) {
  for (const { town, quarterAt } of grids) {
    const quarter = quarterAt(point);
    if (quarter && isBuilt(quarter)) return { town, quarter };
  }
  const far = ({ middle }: (typeof inhabited)[number]) => metresBetween(middle, point);
  return inhabited.reduce((one, other) => (far(other) < far(one) ? other : one));
}

/** `area` is how addresses begin: "서울 강남구". */
export function areaOf(point: Point) {
  const { town, quarter } = blockOf(point);
  return { city: town.city, ward: quarter[0], quarter: quarter[1], area: `${town.short} ${quarter[0]}` };
}

/** "테헤란로 152" */
export function houseAt(point: Point) {
  const { street, stretch, part, isLeft } = roadsideOf(point);
  return houseOn(street, stretch, part, isLeft).house;
}
