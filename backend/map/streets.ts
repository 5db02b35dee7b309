import { createGrid, type Grid, type GridLine, type StreetName } from './grid';
import { type Point, pointOf, seededRandom } from './ground';
import { type Expressway, expressways, type LandUse, type MainStreet, type Quarter, towns } from './towns';

/** The last part of a name tells how wide the street is: 대로 is wider than 로, and 로 than 길. */
export type Rank = 'motorway' | 'wide' | 'street' | 'lane';
function rankOf(name: string): Rank {
  if (/길$/.test(name)) return 'lane';
  if (/고속도로|올림픽대로|강변북로|내곡로|수서로/.test(name)) return 'motorway';
  return /대로|대교|순환로|테헤란로|올림픽로/.test(name) ? 'wide' : 'street';
}

export type Street = {
  name: string;
  rank: Rank;
  /** The points of its crossings, in the order of its house numbers. */
  line: readonly Point[];
  /** The ids of the same crossings. */
  crossingIds: readonly number[];
  /** Metres from where its house numbers begin to its first crossing. */
  numberingOffset: number;
};

/** House numbers grow by two every twenty metres; odd ones are on the left. */
export const houseNumber = (metres: number, isLeft: boolean) => Math.floor(metres / 20) * 2 + (isLeft ? 1 : 2);

/** Whether blocks with this use of the land have a lane at a line of the grid. */
const hasLane: Record<LandUse, (line: GridLine) => boolean> = {
  houses: () => true,
  offices: ({ lineInBlock, linesInBlock }) => lineInBlock % 2 === 0 || linesInBlock < 4,
  flats: ({ lineInBlock, linesInBlock }) => lineInBlock === Math.floor(linesInBlock / 2),
  park: () => false,
  hill: () => false,
  water: () => false,
};
/** Outside the town there are hills. */
const landUseOf = (quarter?: Quarter): LandUse => quarter?.[2] ?? 'hill';
const isWild = (quarter?: Quarter) => ['water', 'hill'].includes(landUseOf(quarter));

/** The way from one crossing to the next. It has no name where there is neither a street nor a lane. */
type Stretch = Partial<StreetName> & {
  /** The ids of the two crossings. */
  start: number;
  end: number;
  /** Metres from the town's centre to the first crossing, along the street. */
  offset: number;
};

export const grids = towns.map(createGrid);
/** The points of all crossings, by their ids. */
const crossings: Point[] = [];

/** Makes one street of each unbroken run of stretches with the same name. */
function joinStretches(stretches: Stretch[]): Street[] {
  const runs: Stretch[][] = [];
  for (const [index, stretch] of stretches.entries()) {
    if (!stretch.name) continue;
    if (stretch.name === stretches[index - 1]?.name) runs.at(-1)?.push(stretch);
    else runs.push([stretch]);
  }
  return runs.map((run) => {
    const { start, offset, name = '', numbersFrom = offset } = run[0] as Stretch;
    const crossingIds = [start, ...run.map(({ end }) => end)];
    const line = crossingIds.map((id) => crossings[id] as Point);
    return { name, rank: rankOf(name), line, crossingIds, numberingOffset: Math.abs(offset - numbersFrom) };
  });
}

/**
 * The name of the street or lane at a line of the grid, if there is one. `quarter` is that of the line's own block: a lane
 * lies within it, a main street between it and the previous one. Water or hills on both sides stop a main street, unless
 * it "goes on".
 */
function nameAt(
  line: GridLine,
  quarter: Quarter | undefined,
  previousQuarter: Quarter | undefined,
  streetName: (street: MainStreet) => StreetName,
  laneName: () => StreetName,
): Partial<StreetName> {
  if (!line.mainStreet) return hasLane[landUseOf(quarter)](line) ? laneName() : {};
  const [, , goesOn] = line.mainStreet;
  return goesOn || !isWild(quarter) || !isWild(previousQuarter) ? streetName(line.mainStreet) : {};
}

/**
 * Lanes are named after the main street that they leave and the house number there: "효령로11길". Their own house numbers
 * begin at that street. `offset`: metres from the town's centre to the lane.
 */
function nameOfLane(
  mainStreet: MainStreet,
  mainStreetNameAt: Grid['roadNameAt'],
  offset: number,
  isLeft: boolean,
): StreetName {
  const { name, numbersFrom } = mainStreetNameAt(mainStreet, offset);
  const [mainStreetOffset] = mainStreet;
  return {
    name: `${name}${houseNumber(Math.abs(offset - numbersFrom), isLeft)}길`,
    numbersFrom: mainStreetOffset,
  };
}

/** Adds a town's crossings to the list, and returns its streets and lanes. */
function layStreets({ town, avenues, roads, toPoint, quarterIn, avenueNameAt, roadNameAt }: Grid): Street[] {
  const firstId = crossings.length;
  for (const road of roads) for (const avenue of avenues) crossings.push(toPoint(avenue.offset, road.offset));
  const crossingId = (column: number, row: number) => firstId + row * avenues.length + column;

  const northward = avenues.flatMap((line, column) => {
    // The street runs northward, but roads are listed from north to south: a stretch starts at the southern
    // one of its two roads, and the southernmost stretch comes first.
    const stretches = roads.slice(1).map(({ offset }, row): Stretch => {
      const { block } = roads[row] as GridLine;
      const [start, end] = [crossingId(column, row + 1), crossingId(column, row)];
      const [quarter, westQuarter] = [quarterIn(line.block, block), quarterIn(line.block - 1, block)];
      const streetName = (street: MainStreet) => avenueNameAt(street, offset);
      const southRoad = town.roads[block + 1] as MainStreet;
      const laneName = () => nameOfLane(southRoad, roadNameAt, line.offset, true);
      return { start, end, offset, ...nameAt(line, quarter, westQuarter, streetName, laneName) };
    });
    return joinStretches(stretches.reverse());
  });
  const eastward = roads.flatMap((line, row) => {
    const stretches = avenues.slice(0, -1).map(({ offset, block, lineInBlock }, column): Stretch => {
      const [start, end] = [crossingId(column, row), crossingId(column + 1, row)];
      // Some pieces of lanes are left out, so that the blocks do not all look alike.
      if (!line.mainStreet && seededRandom(row, block, Math.floor(lineInBlock / 2)) < 0.2)
        return { start, end, offset };
      const [quarter, northQuarter] = [quarterIn(block, line.block), quarterIn(block, line.block - 1)];
      const streetName = (street: MainStreet) => roadNameAt(street, offset);
      const westAvenue = town.avenues[block] as MainStreet;
      const laneName = () => nameOfLane(westAvenue, avenueNameAt, line.offset, false);
      return { start, end, offset, ...nameAt(line, quarter, northQuarter, streetName, laneName) };
    });
    return joinStretches(stretches);
  });
  return [...northward, ...eastward];
}

const townStreets = grids.flatMap(layStreets);

function findCrossing(name: string, otherName: string) {
  const crossingsOn = (streetName: string) =>
    townStreets.filter((street) => street.name === streetName).flatMap(({ crossingIds }) => crossingIds);
  const ids = new Set(crossingsOn(name));
  const crossing = crossingsOn(otherName).find((id) => ids.has(id));
  if (crossing === undefined) throw new Error(`${name} and ${otherName} do not cross`);
  return crossing;
}

function layExpressway({ name, from, to, via }: Expressway): Street {
  const viaIds = via.map((position) => crossings.push(pointOf(position)) - 1);
  const crossingIds = [findCrossing(...from), ...viaIds, findCrossing(...to)];
  const line = crossingIds.map((id) => crossings[id] as Point);
  return { name, rank: 'motorway', line, crossingIds, numberingOffset: 0 };
}

/** The point where two streets cross. */
export const crossingOf = (name: string, otherName: string) => crossings[findCrossing(name, otherName)] as Point;

/** Every street of the map: what is drawn, driven on and named in addresses. */
export const streets: readonly Street[] = [...townStreets, ...expressways.map(layExpressway)];
