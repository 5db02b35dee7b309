import { type Grid, gridOf, type Line } from './grid';
import { chance, type Point, pointOf } from './ground';
import { type Expressway, expressways, type Ground, type Quarter, towns, type Way } from './towns';

/** Names tell how wide a street is: 대로 before 로 before 길. */
export type Rank = 'motorway' | 'wide' | 'street' | 'lane';
function rankOf(name: string): Rank {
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

/** Whether a block of this ground has the lane at a line. */
const hasLane: Record<Ground, (line: Line) => boolean> = {
  houses: () => true,
  offices: ({ part, parts }) => part % 2 === 0 || parts < 4,
  flats: ({ part, parts }) => part === Math.floor(parts / 2),
  park: () => false,
  hill: () => false,
  water: () => false,
};
const isWild = (quarter?: Quarter) => !quarter || quarter[2] === 'water' || quarter[2] === 'hill';

type Named = { name: string; begin: number };
/** The way from one crossing to the next. It has no name where there is neither a street nor a lane. */
type Stretch = Partial<Named> & { start: number; end: number; at: number };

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

/** The street or lane between two blocks. Water or hills on both sides stop a street, unless it "goes on". */
function between(line: Line, sides: (Quarter | undefined)[], street: (way: Way) => Named, lane: () => Named) {
  if (line.way) return line.way[2] || !sides.every(isWild) ? street(line.way) : {};
  const [, , ground = 'hill'] = sides[0] ?? [];
  return hasLane[ground](line) ? lane() : {};
}

/** Lanes are called after the street that they leave, and the house number there. */
const laneOff = (street: Named, at: number, isLeft: boolean, begin: number): Named => ({
  name: `${street.name}${houseNumber(Math.abs(at - street.begin), isLeft)}길`,
  begin,
});

function lay({ town, avenues, roads, toGround, quarterIn, avenueAt, roadAt }: Grid): Street[] {
  const first = crossings.length;
  for (const road of roads) for (const avenue of avenues) crossings.push(toGround(avenue.at, road.at));
  const crossing = (column: number, row: number) => first + row * avenues.length + column;

  const northward = avenues.flatMap((line, column) => {
    const stretches = roads.slice(1).map(({ at }, row): Stretch => {
      const { block } = roads[row] as Line;
      const [start, end] = [crossing(column, row + 1), crossing(column, row)];
      const sides = [quarterIn(line.block, block), quarterIn(line.block - 1, block)];
      const street = (way: Way) => avenueAt(way, at);
      const south = town.roads[block + 1] as Way;
      const lane = () => laneOff(roadAt(south, line.at), line.at, true, south[0]);
      return { start, end, at, ...between(line, sides, street, lane) };
    });
    return joined(stretches.reverse());
  });
  const eastward = roads.flatMap((line, row) => {
    const stretches = avenues.slice(0, -1).map(({ at, block, part }, column): Stretch => {
      const [start, end] = [crossing(column, row), crossing(column + 1, row)];
      // Some pieces of lanes are left out, so that the blocks do not all look alike.
      if (!line.way && chance(row, block, Math.floor(part / 2)) < 0.2) return { start, end, at };
      const sides = [quarterIn(block, line.block), quarterIn(block, line.block - 1)];
      const street = (way: Way) => roadAt(way, at);
      const west = town.avenues[block] as Way;
      const lane = () => laneOff(avenueAt(west, line.at), line.at, false, west[0]);
      return { start, end, at, ...between(line, sides, street, lane) };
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
