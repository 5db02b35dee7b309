import type { Grid, Line } from '../grid';
import { chance } from '../ground';
import { grids } from '../streets';
import type { Ground } from '../towns';
import { type Box, boxOf, type Spot, spotOf } from './sheet';

type Plan = readonly [columns: number, rows: number, wide: number, deep: number];

/** Columns and rows of houses between two lanes, and how much of its lot a house takes. */
const PLANS: Partial<Record<Ground, Plan>> = {
  houses: [5, 4, 0.74, 0.7],
  offices: [3, 2, 0.72, 0.66],
  flats: [1, 2, 0.78, 0.26],
};

/** Two neighbouring lines. */
type Pair = readonly [Line, Line];
const pairsIn = (lines: Line[], block: number) =>
  lines.flatMap((line, index): Pair[] => {
    const next = lines[index + 1];
    return line.block === block && next ? [[line, next]] : [];
  });

/** Houses stand back from streets, and a little from lanes. */
const setback = ({ way }: Line) => (way ? 24 : 7);

/** The middles of the lots between two lines, from 0 at the first to 1 at the second. */
function lots([first, second]: Pair, count: number) {
  const width = Math.abs(second.at - first.at);
  const [begin, end] = [setback(first) / width, 1 - setback(second) / width];
  return Array.from({ length: count }, (_, lot) => begin + ((end - begin) * (lot + 0.5)) / count);
}

const between = (from: Spot, to: Spot, part: number): Spot => [
  from[0] + (to[0] - from[0]) * part,
  from[1] + (to[1] - from[1]) * part,
];

function build(path: Path2D, [columns, rows, wide, deep]: Plan, { toGround }: Grid, across: Pair, down: Pair) {
  const corner = (side: Line, end: Line) => spotOf(toGround(side.at, end.at));
  const [left, right] = across.map((side) => down.map((end) => corner(side, end))) as [Spot[], Spot[]];
  const at = (x: number, y: number) =>
    between(between(left[0] as Spot, left[1] as Spot, y), between(right[0] as Spot, right[1] as Spot, y), x);
  for (const x of lots(across, columns)) {
    for (const y of lots(down, rows)) {
      const luck = (question: number) => chance(across[0].at, down[0].at, x * 99 + y * 999, question);
      if (luck(0) < 0.08) continue;
      const width = (wide * (0.36 + luck(1) * 0.18)) / columns;
      const depth = (deep * (0.36 + luck(2) * 0.18)) / rows;
      const corners = [
        at(x - width, y - depth),
        at(x + width, y - depth),
        at(x + width, y + depth),
        at(x - width, y + depth),
      ];
      for (const [index, [east, south]] of corners.entries()) path[index ? 'lineTo' : 'moveTo'](east, south);
      path.closePath();
    }
  }
}

function housesIn(grid: Grid, column: number, row: number) {
  const path = new Path2D();
  const plan = PLANS[grid.quarterIn(column, row)?.[2] ?? 'water'];
  if (!plan) return path;
  for (const across of pairsIn(grid.avenues, column))
    for (const down of pairsIn(grid.roads, row)) build(path, plan, grid, across, down);
  return path;
}

type Block = { box: Box; houses: () => Path2D };

/** The blocks between the streets. Their houses are laid out when the map first shows them. */
export const blocks = grids.flatMap((grid) =>
  grid.town.blocks.flatMap((signs, row) =>
    Array.from(signs, (_, column): Block => {
      const sides = [0, 1].map((next) => grid.town.avenues[column + next]?.[0] ?? 0);
      const ends = [0, 1].map((next) => grid.town.roads[row + next]?.[0] ?? 0);
      let houses: Path2D | undefined;
      return {
        box: boxOf(sides.flatMap((side) => ends.map((end) => spotOf(grid.toGround(side, end))))),
        houses() {
          houses ??= housesIn(grid, column, row);
          return houses;
        },
      };
    }),
  ),
);
