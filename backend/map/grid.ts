import { type Point, pointOf } from './ground';
import type { Quarter, Town, Way } from './towns';

/** A street or lane from one end of the town to the other, side by side with its neighbours. */
export type Line = {
  /** Metres from the town's middle, across the line. */
  at: number;
  /** A street; lanes have none. */
  way?: Way;
  /** Which of the blocks between two streets begins here, and how far into it the line lies: part 2 of 6. */
  block: number;
  part: number;
  parts: number;
};

/** Metres between two lanes. */
const LANES = 115;

const linesOf = (ways: readonly Way[]): Line[] =>
  ways.flatMap((way, block) => {
    const [at] = way;
    const width = (ways[block + 1]?.[0] ?? at) - at;
    const parts = Math.max(1, Math.round(Math.abs(width) / LANES));
    return Array.from({ length: parts }, (_, part) => ({
      at: at + (width * part) / parts,
      way: part === 0 ? way : undefined,
      block,
      part,
      parts,
    }));
  });

type Stage = { name: string; begin: number };

/** The names that a street bears one after the other, eastward or northward, and where each begins. */
function stages([, names]: Way, crossing: readonly Way[]): Stage[] {
  const [first, ...changes] = [names].flat() as string[];
  const found: Stage[] = [{ name: first as string, begin: Math.min(...crossing.map(([place]) => place)) }];
  for (let change = 0; change < changes.length; change += 2) {
    const there = crossing.find(([, called]) => [called].flat().includes(changes[change] as string));
    if (there) found.push({ name: changes[change + 1] as string, begin: there[0] });
  }
  return found;
}

/** Tells a street's name where it leaves the crossing `at`. */
function naming(ways: readonly Way[], crossing: readonly Way[]) {
  const all = new Map(ways.map((way) => [way, stages(way, crossing)]));
  return (way: Way, at: number) => all.get(way)?.findLast(({ begin }, index) => index === 0 || begin <= at) as Stage;
}

/** Roads bend around a point this many metres south of the town; `sway` adds gentle waves. */
const BEND = 30_000;
const sway = (metres: number) => 55 * Math.sin(metres / 1000);

/**
 * The streets of a town as a plain grid, in metres along and up from its middle. `toGround` turns and bends the grid
 * into the points of the map.
 */
export function gridOf(town: Town) {
  const [east, north] = pointOf(town.middle);
  const tilt = (town.tilt * Math.PI) / 180;
  const centre = [east + BEND * Math.sin(tilt), north - BEND * Math.cos(tilt)] as const;

  const toGround = (along: number, up: number): Point => {
    const turn = tilt - (along + sway(up)) / BEND;
    const radius = BEND + up + sway(along);
    return [centre[0] - radius * Math.sin(turn), centre[1] + radius * Math.cos(turn)];
  };
  /** The way back, near enough to find the block of a point. */
  const fromGround = ([x, y]: Point) => {
    const along = (tilt - Math.atan2(centre[0] - x, y - centre[1])) * BEND;
    const up = Math.hypot(x - centre[0], y - centre[1]) - BEND;
    return [along - sway(up - sway(along)), up - sway(along - sway(up))] as const;
  };

  /** The quarter between two avenues and two roads; nothing outside the town. */
  const quarterIn = (column: number, row: number): Quarter | undefined =>
    town.quarters[town.blocks[row]?.[column] ?? ''];

  const middleOf = (ways: readonly Way[], block: number) => ((ways[block]?.[0] ?? 0) + (ways[block + 1]?.[0] ?? 0)) / 2;

  return {
    town,
    /** What lies between the streets, block by block. */
    blocks: town.blocks.flatMap((signs, row) =>
      Array.from(signs, (sign, column) => ({
        quarter: town.quarters[sign] as Quarter,
        middle: toGround(middleOf(town.avenues, column), middleOf(town.roads, row)),
      })),
    ),
    avenues: linesOf(town.avenues),
    roads: linesOf(town.roads),
    avenueAt: naming(town.avenues, town.roads),
    roadAt: naming(town.roads, town.avenues),
    toGround,
    quarterIn,
    /** Nothing outside the town. */
    quarterAt(point: Point) {
      const [along, up] = fromGround(point);
      const column = town.avenues.findLastIndex(([at]) => at <= along);
      return quarterIn(
        column,
        town.roads.findLastIndex(([at]) => at >= up),
      );
    },
  };
}
export type Grid = ReturnType<typeof gridOf>;
