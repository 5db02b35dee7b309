import type { Grid, Line } from '../grid';
import { chance } from '../ground';
import { grids } from '../streets';
import type { Ground } from '../towns';
import { type Box, boxOf, spotOf } from './sheet';

/** Columns and rows of houses between two lanes, and how much of its lot a house takes. */
const LOTS: Partial<Record<Ground, [columns: number, rows: number, wide: number, deep: number]>> = {
  houses: [5, 4, 0.74, 0.7],
  offices: [3, 2, 0.72, 0.66],
  flats: [1, 2, 0.78, 0.26],
};

type House = (x: number, y: number, halfWidth: number, halfDepth: number) => void;

/** Houses stand back from streets, and a little from lanes. */
const setback = ({ way }: Line) => (way ? 24 : 7);

function build(
  lots: readonly [number, number, number, number],
  [west, east]: [Line, Line],
  [north, south]: [Line, Line],
  house: House,
) {
  const [columns, rows, wide, deep] = lots;
  const [left, bottom] = [west.at + setback(west), south.at + setback(south)];
  const width = (east.at - setback(east) - left) / columns;
  const depth = (north.at - setback(north) - bottom) / rows;
  for (let lot = 0; lot < columns * rows; lot += 1) {
    const luck = (what: number) => chance(west.at, north.at, lot, what);
    if (luck(0) < 0.08) continue;
    const x = left + ((lot % columns) + 0.5) * width;
    const y = bottom + (Math.floor(lot / columns) + 0.5) * depth;
    house(x, y, width * wide * (0.4 + luck(1) * 0.2), depth * deep * (0.4 + luck(2) * 0.2));
  }
}

function housesIn({ avenues, roads, toGround, quarterIn }: Grid, column: number, row: number) {
  const path = new Path2D();
  const lots = LOTS[quarterIn(column, row)?.[2] ?? 'water'];
  const house: House = (x, y, halfWidth, halfDepth) => {
    for (const [right, up] of [
      [-1, -1],
      [1, -1],
      [1, 1],
      [-1, 1],
    ] as const) {
      const [left, top] = spotOf(toGround(x + right * halfWidth, y + up * halfDepth));
      path[right + up === -2 ? 'moveTo' : 'lineTo'](left, top);
    }
    path.closePath();
  };
  if (!lots) return path;
  const sidesOf = (lines: Line[], block: number) =>
    lines.flatMap((line, index): [Line, Line][] => (line.block === block ? [[line, lines[index + 1] as Line]] : []));
  for (const sides of sidesOf(avenues, column)) for (const ends of sidesOf(roads, row)) build(lots, sides, ends, house);
  return path;
}

export type Block = { box: Box; houses: () => Path2D };

/** The blocks between the streets. Their houses are built when somebody comes near enough to see them. */
export const blocks = grids.flatMap((grid): Block[] =>
  grid.town.blocks.flatMap((signs, row) =>
    Array.from(signs, (_, column) => {
      const [sides, ends] = [grid.town.avenues, grid.town.roads].map((ways, axis) =>
        [0, 1].map((next) => ways[(axis ? row : column) + next]?.[0] ?? 0),
      );
      const corners = sides?.flatMap((along) => ends?.map((up) => spotOf(grid.toGround(along, up))) ?? []) ?? [];
      let houses: Path2D | undefined;
      return { box: boxOf(corners), houses: () => (houses ??= housesIn(grid, column, row)) };
    }),
  ),
);
