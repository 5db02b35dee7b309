import { type Point, pointOf } from './ground';
import { grids } from './streets';
import type { LandUse, Quarter } from './towns';

type Area = { landUse: LandUse; outline: readonly Point[] };

/** The centre and the radius of each hill; the radius in metres. */
const hills: [latitude: number, longitude: number, radius: number][] = [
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

const createHill = ([latitude, longitude, radius]: (typeof hills)[number]): Area => {
  const [east, north] = pointOf({ latitude, longitude });
  const outline = Array.from({ length: 48 }, (_, step): Point => {
    const angle = (step / 48) * 2 * Math.PI;
    // The waves make the outline irregular.
    const distance = radius * (1 + 0.16 * Math.sin(angle * 3 + radius) + 0.09 * Math.sin(angle * 5 + latitude * 99));
    return [east + distance * Math.cos(angle) * 1.15, north + distance * Math.sin(angle)];
  });
  return { landUse: 'hill', outline };
};

/** A river through these positions; `width` in metres. */
function createStream(width: number, positions: [latitude: number, longitude: number][]): Area {
  const line = positions.map(([latitude, longitude]) => pointOf({ latitude, longitude }));
  /** The line, moved sideways by `distance` metres. */
  const movedLine = (distance: number) =>
    line.map(([east, north], index): Point => {
      const [previous, next] = [line[index - 1] ?? [east, north], line[index + 1] ?? [east, north]] as const;
      const [x, y] = [next[0] - previous[0], next[1] - previous[1]];
      return [east + (distance * y) / Math.hypot(x, y), north - (distance * x) / Math.hypot(x, y)];
    });
  return { landUse: 'water', outline: [...movedLine(-width / 2), ...movedLine(width / 2).reverse()] };
}

const areasOutsideTowns: Area[] = [
  ...hills.map(createHill),
  createStream(130, [
    [37.474, 127.0905],
    [37.455, 127.1],
    [37.437, 127.107],
    [37.42, 127.112],
    [37.405, 127.1185],
  ]),
  // The Han river to the east and to the west of Seoul. Within the town, blocks of water draw it.
  createStream(900, [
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
  createStream(900, [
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

/** The blocks between the streets. A whole row of water is one area, because seams would show between blocks. */
const townAreas = grids.flatMap(({ town, avenues, roads, toPoint, quarterIn }) => {
  // `avenues` and `roads` include the lanes; `town.avenues` and `town.roads` do not.
  const avenueOffsets = avenues.map(({ offset }) => offset);
  const roadOffsets = roads.map(({ offset }) => offset);
  /** Has a point at each crossing, as the streets on the map are bent. */
  const outline = (west: number, east: number, north: number, south: number) => {
    const eastward = avenueOffsets.filter((offset) => offset >= west && offset <= east);
    const southward = roadOffsets.filter((offset) => offset < north && offset > south);
    return [
      ...eastward.map((offset) => toPoint(offset, north)),
      ...southward.map((offset) => toPoint(east, offset)),
      ...eastward.reverse().map((offset) => toPoint(offset, south)),
      ...southward.reverse().map((offset) => toPoint(west, offset)),
    ];
  };
  return town.blocks.flatMap((letters, row): Area[] => {
    const [north, south] = [town.roads[row]?.[0] ?? 0, town.roads[row + 1]?.[0] ?? 0];
    if (/^~+$/.test(letters))
      return [
        { landUse: 'water', outline: outline(Math.min(...avenueOffsets), Math.max(...avenueOffsets), north, south) },
      ];
    return Array.from(letters, (_, column) => {
      const [, , landUse] = quarterIn(column, row) as Quarter;
      const [west, east] = [town.avenues[column]?.[0] ?? 0, town.avenues[column + 1]?.[0] ?? 0];
      return { landUse, outline: outline(west, east, north, south) };
    });
  });
});

/** The areas to be coloured on the map. */
export const land: readonly Area[] = [...areasOutsideTowns, ...townAreas];
