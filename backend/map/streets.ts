import { type Grid, gridOf, type Line } from './grid';
import { chance, type Point, pointOf } from './ground';
import { type Expressway, expressways, type Ground, type Quarter, towns } from './towns';

/** Names tell how wide a street is: 대로 before 로 before 길. */
export type Rank = 'motorway' | 'wide' | 'street' | 'lane';
export function rankOf(name: string): Rank {
  if (/길$/.test(name)) return 'lane';
  if (/고속도로|올림픽대로|강변북로|내곡로|수서로/.test(name)) return 'motorway';
  return /대로|대교|순환로|테헤란로|올림픽로/.test(name) ? 'wide' : 'street';
}

export type Street = {
  name: string;
  rank: Rank;
  /** Its crossings, in the order of its house numbers. */
  line: readonly Point[];
  /** Their numbers in the net of all streets. */
  crossings: readonly number[];
  /** Metres from where its house numbers begin to its first crossing. */
  from: number;
};

/** Numbers grow by two every twenty metres; odd ones stand on the left. */
export const houseNumber = (metres: number, isLeft: boolean) => Math.floor(metres / 20) * 2 + (isLeft ? 1 : 2);

/** Which of a block's lanes are there. */
const hasLane: Record<Ground, (line: Line) => boolean> = {
  houses: () => true,
  offices: ({ part, parts }) => part % 2 === 0 || parts < 4,
  flats: ({ part, parts }) => part === Math.floor(parts / 2),
  park: () => false,
  hill: () => false,
  water: () => false,
};
const isWild = (quarter?: Quarter) => !quarter || quarter[2] === 'water' || quarter[2] === 'hill';

/** From one crossing to the next; where no street runs, there is no name. */
type Stretch = { start: number; end: number; at: number; name?: string; begin?: number };

export const grids = towns.map(gridOf);
const crossings: Point[] = [];

/** One street for each unbroken run of stretches of the same name. */
function joined(stretches: Stretch[]): Street[] {
  const runs: Stretch[][] = [];
  for (const [index, stretch] of stretches.entries()) {
    if (!stretch.name) continue;
    if (stretch.name === stretches[index - 1]?.name) runs.at(-1)?.push(stretch);
    else runs.push([stretch]);
  }
  return runs.map((run) => {
    const { start, at, name = '', begin = at } = run[0] as Stretch;
    const passed = [start, ...run.map(({ end }) => end)];
    const line = passed.map((crossing) => crossings[crossing] as Point);
    return { name, rank: rankOf(name), line, crossings: passed, from: Math.abs(at - begin) };
  });
}

/** A street stands where it goes on over everything, or where it has a neighbour other than water and hills. */
const stands = ({ way }: Line, ...sides: (Quarter | undefined)[]) => way?.[2] || !sides.every(isWild);

/** Lanes are called after the street that they leave, and the house number there. */
const laneOf = (street: { name: string; begin: number }, at: number, isLeft: boolean, begin: number) => ({
  name: `${street.name}${houseNumber(Math.abs(at - street.begin), isLeft)}길`,
  begin,
});

function lay({ town, avenues, roads, toGround, quarterIn, avenueAt, roadAt }: Grid): Street[] {
  const first = crossings.length;
  for (const road of roads) for (const avenue of avenues) crossings.push(toGround(avenue.at, road.at));
  const crossing = (column: number, row: number) => first + row * avenues.length + column;

  const northward = avenues.flatMap((line, column) => {
    const stretches = roads.slice(1).map(({ at }, row): Stretch => {
      const ends = { start: crossing(column, row + 1), end: crossing(column, row), at };
      const { block } = roads[row] as Line;
      const east = quarterIn(line.block, block);
      if (line.way)
        return stands(line, east, quarterIn(line.block - 1, block)) ? { ...ends, ...avenueAt(line.way, at) } : ends;
      const south = town.roads[block + 1];
      if (!east || !south || !hasLane[east[2]](line)) return ends;
      return { ...ends, ...laneOf(roadAt(south, line.at), line.at, true, south[0]) };
    });
    return joined(stretches.reverse());
  });
  const eastward = roads.flatMap((line, row) => {
    const stretches = avenues.slice(0, -1).map(({ at, block, part }, column): Stretch => {
      const ends = { start: crossing(column, row), end: crossing(column + 1, row), at };
      const south = quarterIn(block, line.block);
      if (line.way)
        return stands(line, south, quarterIn(block, line.block - 1)) ? { ...ends, ...roadAt(line.way, at) } : ends;
      const west = town.avenues[block];
      // Here and there a lane ends at a wall.
      const isWalled = south?.[2] !== 'flats' && chance(row, block, part >> 1) < 0.2;
      if (!south || !west || !hasLane[south[2]](line) || isWalled) return ends;
      return { ...ends, ...laneOf(avenueAt(west, line.at), line.at, false, west[0]) };
    });
    return joined(stretches);
  });
  return [...northward, ...eastward];
}

const inTowns = grids.flatMap(lay);

function crossingOf(one: string, other: string) {
  const passed = (street: string) => inTowns.filter(({ name }) => name === street).flatMap((piece) => piece.crossings);
  const met = new Set(passed(one));
  const crossing = passed(other).find((each) => met.has(each));
  if (crossing === undefined) throw new Error(`${one} and ${other} do not cross`);
  return crossing;
}

function layExpressway({ name, from, to, past }: Expressway): Street {
  const passed = [crossingOf(...from), ...past.map((place) => crossings.push(pointOf(place)) - 1), crossingOf(...to)];
  const line = passed.map((crossing) => crossings[crossing] as Point);
  return { name, rank: 'motorway', line, crossings: passed, from: 0 };
}

export const whereCross = (one: string, other: string) => crossings[crossingOf(one, other)] as Point;

/** Every street of the map: what is drawn, driven on and named in addresses. */
export const streets: readonly Street[] = [...inTowns, ...expressways.map(layExpressway)];
