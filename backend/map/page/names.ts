import { metresBetween, type Point } from '../ground';
import { type Kind, places } from '../places';
import { grids, type Rank, streets } from '../streets';
import type { Quarter } from '../towns';
import { type Pixel, pixelOf } from './pixels';

export type LabelStyle = {
  size: number;
  weight: 500 | 600 | 700;
  colour: string;
  /** The first and the last zoom at which the name shows. */
  from: number;
  to: number;
};

export type MapName = {
  text: string;
  pixel: Pixel;
  style: LabelStyle;
  /** For names along a street: the angle of the street, in radians. */
  angle?: number;
  /** The dots before the name: one in the colour of the kind of place, or one for each subway line of a station. */
  dots?: { colour: string; letter?: string }[];
};

const styles = {
  city: { size: 17, weight: 700, colour: '#4b5563', from: 7, to: 11 },
  ward: { size: 15, weight: 700, colour: '#6b7280', from: 12, to: 13 },
  quarter: { size: 13, weight: 600, colour: '#7b8494', from: 14, to: 16 },
  water: { size: 14, weight: 600, colour: '#4b93c9', from: 12, to: 18 },
  green: { size: 12, weight: 600, colour: '#4c8a4a', from: 13, to: 18 },
  station: { size: 12.5, weight: 700, colour: '#1f2937', from: 14, to: 18 },
  place: { size: 12, weight: 600, colour: '#4b5563', from: 16, to: 18 },
  wide: { size: 11.5, weight: 600, colour: '#8a7b52', from: 14, to: 18 },
  street: { size: 11, weight: 500, colour: '#7d7a72', from: 15, to: 18 },
  lane: { size: 10, weight: 500, colour: '#a19d93', from: 17, to: 18 },
} satisfies Record<string, LabelStyle>;

/** The colours of the subway lines. */
const SUBWAY_LINE_COLOURS: Record<string, string> = {
  1: '#0052a4',
  2: '#00a84d',
  3: '#ef7c1c',
  6: '#cd7c2f',
  7: '#747f00',
  8: '#e6186c',
  9: '#bdb092',
  신: '#d4003b',
  분: '#f5a200',
  경: '#003da5',
};

/** The colours of the dots before the names of places. */
const PLACE_COLOURS: Record<Exclude<Kind, 'station'>, string> = {
  building: '#7c8aa5',
  home: '#9a8f7d',
  public: '#5a7fd6',
  health: '#e5655e',
  school: '#8a6fd1',
  food: '#f0883a',
  shop: '#4f9fc4',
  stay: '#b06ab3',
  sight: '#3fa36b',
};

const createName = (text: string, point: Point, style: LabelStyle, dots?: MapName['dots']): MapName => ({
  text,
  pixel: pixelOf(point),
  style,
  dots,
});

/** The names of quarters, wards, parks or waters. Each stands on the block nearest to the centre of all its blocks. */
function areaNames(
  textOf: (quarter: Quarter) => string | undefined,
  styleOf: (quarter: Quarter) => LabelStyle,
): MapName[] {
  return grids.flatMap(({ blocks }) => {
    const texts = new Set(blocks.map(({ quarter }) => textOf(quarter)));
    return [...texts].flatMap((text) => {
      const blocksWithText = blocks.filter(({ quarter }) => textOf(quarter) === text);
      const average = (axis: 0 | 1) =>
        blocksWithText.reduce((sum, block) => sum + block.centre[axis], 0) / blocksWithText.length;
      const centre = [average(0), average(1)] as const;
      const distanceTo = (block: (typeof blocksWithText)[0]) => metresBetween(block.centre, centre);
      const [nearest] = blocksWithText.sort((a, b) => distanceTo(a) - distanceTo(b));
      return text && nearest ? [createName(text, nearest.centre, styleOf(nearest.quarter))] : [];
    });
  });
}
const isGreen = ([, , landUse]: Quarter) => landUse === 'park' || landUse === 'hill';

/** A name in the middle of each stretch between two crossings. Only those with enough room are drawn. */
const streetNames = (rank: Rank, style: LabelStyle): MapName[] =>
  streets
    .filter((street) => street.rank === rank)
    .flatMap(({ name: text, line }) =>
      line.slice(1).map((end, index) => {
        const [from, to] = [pixelOf(line[index] as Point), pixelOf(end)];
        const angle = Math.atan((to[1] - from[1]) / (to[0] - from[0]));
        return { text, style, angle, pixel: [(from[0] + to[0]) / 2, (from[1] + to[1]) / 2] as const };
      }),
    );

/** The names that get their room first, the most important ones at the top. */
export const landmarks: readonly MapName[] = [
  ...grids.map(({ town, toPoint }) => createName(town.city, toPoint(0, 0), styles.city)),
  ...places
    .filter(({ kind }) => kind === 'station')
    .map(({ name: text, point, lines }) =>
      createName(
        text,
        point,
        styles.station,
        lines?.map((letter) => ({ letter, colour: SUBWAY_LINE_COLOURS[letter] ?? '#888' })),
      ),
    ),
  ...areaNames(
    ([, text, landUse]) => (landUse === 'water' ? text : undefined),
    () => styles.water,
  ),
  ...areaNames(
    ([ward]) => ward,
    () => styles.ward,
  ),
  ...areaNames(
    (quarter) => (isGreen(quarter) ? quarter[1] : undefined),
    () => styles.green,
  ),
  ...areaNames(
    (quarter) => (isGreen(quarter) || quarter[2] === 'water' ? undefined : quarter[1]),
    () => styles.quarter,
  ),
];

/** The names that are drawn where there is still room. */
export const optionalNames: readonly MapName[] = [
  ...streetNames('motorway', styles.wide),
  ...streetNames('wide', styles.wide),
  ...places.flatMap(({ kind, name: text, point }) =>
    kind === 'station' ? [] : [createName(text, point, styles.place, [{ colour: PLACE_COLOURS[kind] }])],
  ),
  ...streetNames('street', styles.street),
  ...streetNames('lane', styles.lane),
];
