import { type Point, pointOf } from './ground';
import { grids } from './streets';
import type { Ground } from './towns';

type Land = { ground: Ground; outline: readonly Point[] };

/** The middle of each hill, and how far it reaches, in metres. */
const hills: [latitude: number, longitude: number, reach: number][] = [
  [37.4445, 126.964, 3000],
  [37.425, 127.052, 2600],
  [37.475, 127.184, 2800],
  [37.5512, 126.9882, 900],
  [37.571, 127.103, 1300],
  [37.412, 127.16, 2300],
  [37.366, 127.113, 2100],
  [36.33, 127.33, 2600],
  [36.37, 127.45, 2200],
  [34.795, 126.375, 1100],
  [34.83, 126.45, 1500],
];

const hill = ([latitude, longitude, reach]: (typeof hills)[number]): Land => {
  const [east, north] = pointOf({ latitude, longitude });
  const outline = Array.from({ length: 48 }, (_, step): Point => {
    const angle = (step / 48) * 2 * Math.PI;
    const far = reach * (1 + 0.16 * Math.sin(angle * 3 + reach) + 0.09 * Math.sin(angle * 5 + latitude * 99));
    return [east + far * Math.cos(angle) * 1.15, north + far * Math.sin(angle)];
  });
  return { ground: 'hill', outline };
};

/** A stream along a line; `width` in metres. */
function stream(width: number, places: [latitude: number, longitude: number][]): Land {
  const line = places.map(([latitude, longitude]) => pointOf({ latitude, longitude }));
  const side = (step: number) =>
    line.map(([east, north], index): Point => {
      const [before, after] = [line[index - 1] ?? [east, north], line[index + 1] ?? [east, north]] as const;
      const [x, y] = [after[0] - before[0], after[1] - before[1]];
      return [east + (step * y) / Math.hypot(x, y), north - (step * x) / Math.hypot(x, y)];
    });
  return { ground: 'water', outline: [...side(-width / 2), ...side(width / 2).reverse()] };
}

const outside: Land[] = [
  ...hills.map(hill),
  stream(130, [
    [37.474, 127.0905],
    [37.455, 127.1],
    [37.437, 127.107],
    [37.42, 127.112],
    [37.405, 127.1185],
  ]),
  // The river, before it reaches its town and after.
  stream(900, [
    [37.5, 127.8],
    [37.55, 127.6],
    [37.53, 127.46],
    [37.495, 127.4],
    [37.535, 127.33],
    [37.522, 127.27],
    [37.527, 127.22],
    [37.545, 127.18],
    [37.547, 127.145],
    [37.545, 127.11],
  ]),
  stream(900, [
    [37.511, 126.967],
    [37.506, 126.952],
    [37.504, 126.925],
    [37.514, 126.895],
    [37.545, 126.86],
    [37.585, 126.8],
    [37.62, 126.73],
    [37.68, 126.66],
    [37.74, 126.6],
  ]),
];

/** The blocks between the streets. A whole row of water is one piece, without seams. */
const inTowns = grids.flatMap(({ town, avenues, roads, toGround, quarterIn }) => {
  const [columns, rows] = [avenues, roads].map((lines) => lines.map(({ at }) => at)) as [number[], number[]];
  const outline = (west: number, east: number, north: number, south: number) => {
    const [across, down] = [
      columns.filter((at) => at >= west && at <= east),
      rows.filter((at) => at < north && at > south),
    ];
    return [
      ...across.map((at) => toGround(at, north)),
      ...down.map((at) => toGround(east, at)),
      ...across.reverse().map((at) => toGround(at, south)),
      ...down.reverse().map((at) => toGround(west, at)),
    ];
  };
  return town.blocks.flatMap((signs, row): Land[] => {
    const [north, south] = [town.roads[row]?.[0] ?? 0, town.roads[row + 1]?.[0] ?? 0];
    if (/^~+$/.test(signs))
      return [{ ground: 'water', outline: outline(Math.min(...columns), Math.max(...columns), north, south) }];
    return Array.from(signs, (_, column) => ({
      ground: quarterIn(column, row)?.[2] ?? 'hill',
      outline: outline(town.avenues[column]?.[0] ?? 0, town.avenues[column + 1]?.[0] ?? 0, north, south),
    }));
  });
});

export const land: readonly Land[] = [...outside, ...inTowns];
