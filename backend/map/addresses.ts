import { metresBetween, type Point } from './ground';
import { crossingOf, grids, houseNumber, type Street, streets } from './streets';
import type { Quarter } from './towns';

/** Metres from the middle of a street to its houses. */
const SETBACK = { lane: 14, street: 24, wide: 32, motorway: 32 };

/**
 * The address and point of a house. `stretch`: the index of the crossing before the house. `fraction`: how far the
 * house is on the way to the next crossing, from 0 to 1.
 */
export function houseOn(
  { name, rank, line, numberingOffset }: Street,
  stretch: number,
  fraction: number,
  isLeft: boolean,
) {
  const [start, end] = [line[stretch], line[stretch + 1]] as [Point, Point];
  const length = metresBetween(start, end);
  const [east, north] = [end[0] - start[0], end[1] - start[1]];
  const aside = (isLeft ? SETBACK[rank] : -SETBACK[rank]) / length;
  const point: Point = [start[0] + east * fraction - north * aside, start[1] + north * fraction + east * aside];
  const metresToStretch = line
    .slice(0, stretch)
    .reduce((sum, crossing, index) => sum + metresBetween(crossing, line[index + 1] as Point), 0);
  const metres = numberingOffset + metresToStretch + length * fraction;
  return { house: `${name} ${houseNumber(metres, isLeft)}`, point };
}

const streetsByName = new Map<string, Street[]>();
for (const street of streets) streetsByName.set(street.name, [...(streetsByName.get(street.name) ?? []), street]);

/** The point of a house, "테헤란로 152", or of the place where two streets cross, "강남대로 테헤란로". */
export function pointAt(address: string): Point {
  const [name = '', number = ''] = address.split(' ');
  if (!/^\d+$/.test(number)) return crossingOf(name, number);
  const isLeft = Number(number) % 2 === 1;
  // The inverse of `houseNumber`, with the house in the middle of its twenty metres.
  const metres = Math.floor((Number(number) - 1) / 2) * 20 + 10;
  for (const street of streetsByName.get(name) ?? []) {
    let stretchStart = street.numberingOffset;
    for (const [stretch, end] of street.line.slice(1).entries()) {
      const length = metresBetween(street.line[stretch] as Point, end);
      if (metres >= stretchStart && metres < stretchStart + length)
        return houseOn(street, stretch, (metres - stretchStart) / length, isLeft).point;
      stretchStart += length;
    }
  }
  throw new Error(`no house ${address}`);
}

/** The streets with houses. The rectangle around each lets `nearestRoad` skip streets that are far away. */
const streetsWithHouses = streets.flatMap((street) => {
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

export type RoadPosition = {
  street: Street;
  /** The same as for `houseOn`. */
  stretch: number;
  fraction: number;
  /** The point on the street. */
  point: Point;
  isLeft: boolean;
};

/** The street of which a house at this point has its address, and the house's place along that street. */
export function nearestRoad([x, y]: Point): RoadPosition {
  let nearest: RoadPosition | undefined;
  let leastDistance = Number.POSITIVE_INFINITY;
  for (const { street, box } of streetsWithHouses) {
    // Wide streets count as nearer: a house at the corner of a lane has its address on the street.
    const bonus = SETBACK[street.rank];
    if (Math.max(box.west - x, x - box.east, box.south - y, y - box.north) - bonus > leastDistance) continue;
    for (let stretch = 0; stretch + 1 < street.line.length; stretch += 1) {
      const [start, end] = [street.line[stretch], street.line[stretch + 1]] as [Point, Point];
      const [dx, dy] = [end[0] - start[0], end[1] - start[1]];
      const projection = ((x - start[0]) * dx + (y - start[1]) * dy) / (dx ** 2 + dy ** 2);
      const fraction = Math.min(1, Math.max(0, projection));
      const [east, north] = [start[0] + dx * fraction, start[1] + dy * fraction];
      const distance = Math.hypot(x - east, y - north) - bonus;
      if (distance >= leastDistance) continue;
      leastDistance = distance;
      const isLeft = dx * (y - start[1]) > dy * (x - start[0]);
      nearest = { street, stretch, fraction, point: [east, north], isLeft };
    }
  }
  return nearest as RoadPosition;
}

const isBuilt = (quarter?: Quarter) => /houses|offices|flats/.test(quarter?.[2] ?? '');
/** Whether a point is in a quarter with houses, not on water, on a hill or in a park. */
export const hasHouses = (point: Point) => grids.some(({ quarterAt }) => isBuilt(quarterAt(point)));

const builtBlocks = grids.flatMap(({ town, blocks }) =>
  blocks.filter(({ quarter }) => isBuilt(quarter)).map((block) => ({ town, ...block })),
);

/** The town and quarter of a point; for a point without houses, those of the nearest block with houses. */
function blockOf(point: Point) {
  for (const { town, quarterAt } of grids) {
    const quarter = quarterAt(point);
    if (quarter && isBuilt(quarter)) return { town, quarter };
  }
  const distanceTo = ({ centre }: (typeof builtBlocks)[number]) => metresBetween(centre, point);
  return builtBlocks.reduce((nearest, block) => (distanceTo(block) < distanceTo(nearest) ? block : nearest));
}

/** `area`: the first words of an address, "서울 강남구". */
export function areaOf(point: Point) {
  const { town, quarter } = blockOf(point);
  return { city: town.city, ward: quarter[0], quarter: quarter[1], area: `${town.shortName} ${quarter[0]}` };
}

/** "테헤란로 152" */
export function streetAddressAt(point: Point) {
  const { street, stretch, fraction, isLeft } = nearestRoad(point);
  return houseOn(street, stretch, fraction, isLeft).house;
}
