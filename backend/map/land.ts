import { type Point, pointOf } from './ground';
import { grids } from './streets';
import type { Ground } from './towns';

export type Land = { ground: Ground; outline: readonly Point[] };

/** Outside the towns: name, middle, and how far it reaches, in metres. */
const hills: [latitude: number, longitude: number, reach: number][] = [
  [37.4445, 126.964, 3000],
  [37.425, 127.052, 2600],
  [37.475, 127.184, 2800],
  [37.5512, 126.9882, 900],
  [37.571, 127.103, 1300],
  [37.412, 127.16, 2300],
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

/** A stream along a line, so many metres wide. */
function stream(width: number, places: [latitude: number, longitude: number][]): Land {
  const line = places.map(([latitude, longitude]) => pointOf({ latitude, longitude }));
  const side = (step: number) => line.map(([east, north]): Point => [east + step, north]);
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
];

/** Blocks without houses, and the river before it reaches the town and after it has left. */
const inTowns = grids.flatMap(({ town, avenues, roads, toGround, quarterIn }) =>
  town.blocks.flatMap((blocks, row) => {
    const [north = 0, south = 0] = [town.roads[row]?.[0], town.roads[row + 1]?.[0]];
    const isRiver = /^~+$/.test(blocks);
    const edges = isRiver
      ? [-14, -12, -10, -8, -6, ...avenues.map(({ at }) => at / 1000), 10, 12, 14, 16].map((km) => km * 1000)
      : avenues.map(({ at }) => at);
    const strip = (from: number, to: number): readonly Point[] => {
      const passed = edges.filter((at) => at >= from && at <= to);
      const rows = roads.map(({ at }) => at).filter((at) => at <= north && at >= south);
      return [
        ...passed.map((at) => toGround(at, north)),
        ...rows.slice(1, -1).map((at) => toGround(to, at)),
        ...passed.map((at) => toGround(at, south)).reverse(),
        ...rows
          .slice(1, -1)
          .map((at) => toGround(from, at))
          .reverse(),
      ];
    };
    if (isRiver) return [{ ground: 'water' as const, outline: strip(-14_000, 16_000) }];
    return Array.from(blocks, (_, column) => {
      const [, , ground = 'hill'] = quarterIn(column, row) ?? [];
      return { ground, outline: strip(town.avenues[column]?.[0] ?? 0, town.avenues[column + 1]?.[0] ?? 0) };
    });
  }),
);

export const land: readonly Land[] = [...outside, ...inTowns];
