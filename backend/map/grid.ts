import { type Point, pointOf } from './ground';
import type { MainStreet, Quarter, Town } from './towns';

/** A street or lane that runs straight through the whole grid of a town. */
export type GridLine = {
  /** Metres from the town's centre to the line. */
  offset: number;
  /** Undefined for lanes. */
  mainStreet?: MainStreet;
  /** The index of the column of blocks, or for roads of the row, that begins at this line or contains it. */
  block: number;
  /** 0 for the main street at which the block begins; its lanes follow. */
  lineInBlock: number;
  linesInBlock: number;
};

/** About as many metres lie between two lanes. */
const LANE_DISTANCE = 115;

const gridLines = (mainStreets: readonly MainStreet[]): GridLine[] =>
  mainStreets.flatMap((mainStreet, block) => {
    const [offset] = mainStreet;
    const width = (mainStreets[block + 1]?.[0] ?? offset) - offset;
    const linesInBlock = Math.max(1, Math.round(Math.abs(width) / LANE_DISTANCE));
    return Array.from({ length: linesInBlock }, (_, lineInBlock) => ({
      offset: offset + (width * lineInBlock) / linesInBlock,
      mainStreet: lineInBlock === 0 ? mainStreet : undefined,
      block,
      lineInBlock,
      linesInBlock,
    }));
  });

/** A name of a street, and where its house numbers begin, in metres from the town's centre. */
export type StreetName = { name: string; numbersFrom: number };

/** The names that a main street has one after the other, eastward or northward. */
function namesOf([, names]: MainStreet, crossingStreets: readonly MainStreet[]): StreetName[] {
  // Names and the streets at which they change take turns: see `MainStreet`.
  const [firstName, ...changes] = [names].flat() as string[];
  const start = Math.min(...crossingStreets.map(([offset]) => offset));
  const streetNames: StreetName[] = [{ name: firstName as string, numbersFrom: start }];
  for (let index = 0; index < changes.length; index += 2) {
    const [crossingName, newName] = changes.slice(index, index + 2) as [string, string];
    const crossing = crossingStreets.find(([, itsNames]) => [itsNames].flat().includes(crossingName));
    if (crossing) streetNames.push({ name: newName, numbersFrom: crossing[0] });
  }
  return streetNames;
}

/** Returns a function that tells a main street's name at a place, given in metres from the town's centre. */
function createNameLookup(mainStreets: readonly MainStreet[], crossingStreets: readonly MainStreet[]) {
  const names = new Map(mainStreets.map((street) => [street, namesOf(street, crossingStreets)]));
  return (street: MainStreet, offset: number) =>
    names.get(street)?.findLast(({ numbersFrom }, index) => index === 0 || numbersFrom <= offset) as StreetName;
}

/** Roads bend around a point this many metres south of the town; `wave` makes them less regular. */
const BEND_RADIUS = 30_000;
const wave = (metres: number) => 55 * Math.sin(metres / 1000);

/**
 * The streets of a town as a plain grid, with x and y in metres from the town's centre. `toPoint` turns and bends the
 * grid into the points of the map.
 */
export function createGrid(town: Town) {
  const [townEast, townNorth] = pointOf(town.centre);
  const tilt = (town.tilt * Math.PI) / 180;
  const bendEast = townEast + BEND_RADIUS * Math.sin(tilt);
  const bendNorth = townNorth - BEND_RADIUS * Math.cos(tilt);

  const toPoint = (x: number, y: number): Point => {
    const angle = tilt - (x + wave(y)) / BEND_RADIUS;
    const radius = BEND_RADIUS + y + wave(x);
    return [bendEast - radius * Math.sin(angle), bendNorth + radius * Math.cos(angle)];
  };
  /** The inverse of `toPoint`, exact enough to find the block of a point. */
  const toGrid = ([east, north]: Point) => {
    const x = (tilt - Math.atan2(bendEast - east, north - bendNorth)) * BEND_RADIUS;
    const y = Math.hypot(east - bendEast, north - bendNorth) - BEND_RADIUS;
    return [x - wave(y - wave(x)), y - wave(x - wave(y))] as const;
  };

  /** The quarter between two avenues and two roads; undefined outside the town. */
  const quarterIn = (column: number, row: number): Quarter | undefined =>
    town.quarters[town.blocks[row]?.[column] ?? ''];

  const blockCentre = (mainStreets: readonly MainStreet[], block: number) =>
    ((mainStreets[block]?.[0] ?? 0) + (mainStreets[block + 1]?.[0] ?? 0)) / 2;

  return {
    town,
    /** The blocks between the main streets. */
    blocks: town.blocks.flatMap((letters, row) =>
      Array.from(letters, (letter, column) => ({
        quarter: town.quarters[letter] as Quarter,
        centre: toPoint(blockCentre(town.avenues, column), blockCentre(town.roads, row)),
      })),
    ),
    avenues: gridLines(town.avenues),
    roads: gridLines(town.roads),
    avenueNameAt: createNameLookup(town.avenues, town.roads),
    roadNameAt: createNameLookup(town.roads, town.avenues),
    toPoint,
    quarterIn,
    /** Undefined outside the town. */
    quarterAt(point: Point) {
      const [x, y] = toGrid(point);
      // Avenues are listed from west to east, roads from north to south.
      const column = town.avenues.findLastIndex(([offset]) => offset <= x);
      return quarterIn(
        column,
        town.roads.findLastIndex(([offset]) => offset >= y),
      );
    },
  };
}
export type Grid = ReturnType<typeof createGrid>;
