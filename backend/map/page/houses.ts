import type { Grid, GridLine } from '../grid';
import { seededRandom } from '../ground';
import { grids } from '../streets';
import type { LandUse } from '../towns';
import { type Box, boxOf, type Pixel, pixelOf } from './pixels';

// Main streets enclose a block, and lanes divide it into fields. A field has columns and rows of lots, one a house.

type Plan = readonly [columns: number, rows: number, width: number, depth: number];

/** The columns and rows of a field, and the part of its lot that a house takes in width and depth. */
const PLANS: Partial<Record<LandUse, Plan>> = {
  houses: [5, 4, 0.74, 0.7],
  offices: [3, 2, 0.72, 0.66],
  flats: [1, 2, 0.78, 0.26],
};

/** Two neighbouring lines of the grid, streets or lanes, with fields between them. */
type Pair = readonly [GridLine, GridLine];
const pairsIn = (lines: GridLine[], block: number) =>
  lines.flatMap((line, index): Pair[] => {
    const next = lines[index + 1];
    return line.block === block && next ? [[line, next]] : [];
  });

/** Metres from a line of the grid to the first lot: streets are wider than lanes. */
const setback = ({ mainStreet }: GridLine) => (mainStreet ? 24 : 7);

/** The centres of the lots between two lines: 0 is at the first line, 1 at the second. */
function lotCentres([first, second]: Pair, count: number) {
  const width = Math.abs(second.offset - first.offset);
  const [start, end] = [setback(first) / width, 1 - setback(second) / width];
  return Array.from({ length: count }, (_, lot) => start + ((end - start) * (lot + 0.5)) / count);
}

const interpolate = (from: Pixel, to: Pixel, fraction: number): Pixel => [
  from[0] + (to[0] - from[0]) * fraction,
  from[1] + (to[1] - from[1]) * fraction,
];

/** Adds the houses of the field between two avenues and two roads to the path. */
function addHouses(path: Path2D, plan: Plan, { toPoint }: Grid, avenues: Pair, roads: Pair) {
  const [columns, rows, lotWidth, lotDepth] = plan;
  const [left, right] = avenues.map((avenue) => roads.map((road) => pixelOf(toPoint(avenue.offset, road.offset)))) as [
    Pixel[],
    Pixel[],
  ];
  /** `x` and `y`: from 0 to 1 between the avenues and between the roads. */
  const pixelAt = (x: number, y: number) =>
    interpolate(
      interpolate(left[0] as Pixel, left[1] as Pixel, y),
      interpolate(right[0] as Pixel, right[1] as Pixel, y),
      x,
    );
  for (const x of lotCentres(avenues, columns)) {
    for (const y of lotCentres(roads, rows)) {
      const random = (key: number) => seededRandom(avenues[0].offset, roads[0].offset, x * 99 + y * 999, key);
      // Some lots are empty.
      if (random(0) < 0.08) continue;
      // Each side is 72 to 108 % as long as planned.
      const halfWidth = (lotWidth * (0.72 + random(1) * 0.36)) / columns / 2;
      const halfDepth = (lotDepth * (0.72 + random(2) * 0.36)) / rows / 2;
      const corners = [
        pixelAt(x - halfWidth, y - halfDepth),
        pixelAt(x + halfWidth, y - halfDepth),
        pixelAt(x + halfWidth, y + halfDepth),
        pixelAt(x - halfWidth, y + halfDepth),
      ];
      for (const [index, corner] of corners.entries()) path[index ? 'lineTo' : 'moveTo'](...corner);
      path.closePath();
    }
  }
}

/** The houses of a block; none in parks, on hills and on water. */
function housesIn(grid: Grid, column: number, row: number) {
  const path = new Path2D();
  const [, , landUse = 'water'] = grid.quarterIn(column, row) ?? [];
  const plan = PLANS[landUse];
  if (!plan) return path;
  for (const avenues of pairsIn(grid.avenues, column))
    for (const roads of pairsIn(grid.roads, row)) addHouses(path, plan, grid, avenues, roads);
  return path;
}

type Block = { box: Box; houses: () => Path2D };

/** The blocks between the main streets. The houses of a block are created when the map first draws them. */
export const blocks = grids.flatMap((grid) =>
  grid.town.blocks.flatMap((letters, row) =>
    Array.from(letters, (_, column): Block => {
      const [west, east] = [column, column + 1].map((index) => grid.town.avenues[index]?.[0] ?? 0);
      const [north, south] = [row, row + 1].map((index) => grid.town.roads[index]?.[0] ?? 0);
      const corners = [west, east].flatMap((x) =>
        [north, south].map((y) => pixelOf(grid.toPoint(x as number, y as number))),
      );
      let houses: Path2D | undefined;
      return {
        box: boxOf(corners),
        houses() {
          houses ??= housesIn(grid, column, row);
          return houses;
        },
      };
    }),
  ),
);
