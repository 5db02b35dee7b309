import { metresBetween, type Point } from '../ground';
import { type Kind, places } from '../places';
import { grids, type Rank, streets } from '../streets';
import type { Quarter } from '../towns';
import { type Spot, spotOf } from './sheet';

export type Look = {
  size: number;
  weight: 500 | 600 | 700;
  colour: string;
  /** Between these zooms, both included. */
  from: number;
  to: number;
};

export type Name = {
  text: string;
  spot: Spot;
  look: Look;
  /** In radians, for names that lie along a street. */
  turn?: number;
  /** What stands before the name: a building's colour, or the lines of a station. */
  dots?: { colour: string; letter?: string }[];
};

const looks = {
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
} satisfies Record<string, Look>;

/** The colours of the subway lines. */
const LINES: Record<string, string> = {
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
const KINDS: Record<Exclude<Kind, 'station'>, string> = {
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

const name = (text: string, point: Point, look: Look, dots?: Name['dots']): Name => ({
  text,
  spot: spotOf(point),
  look,
  dots,
});

/** Names of quarters, wards, parks and waters, each on the block that is nearest to the middle of its blocks. */
function areas(textOf: (quarter: Quarter) => string | undefined, lookOf: (quarter: Quarter) => Look): Name[] {
  return grids.flatMap(({ blocks }) => {
    const texts = new Set(blocks.map(({ quarter }) => textOf(quarter)));
    return [...texts].flatMap((text) => {
      const own = blocks.filter(({ quarter }) => textOf(quarter) === text);
      const mean = (axis: 0 | 1) => own.reduce((sum, { middle }) => sum + middle[axis], 0) / own.length;
      const centre = [mean(0), mean(1)] as const;
      const far = ({ middle }: (typeof own)[0]) => metresBetween(middle, centre);
      const [best] = own.sort((one, other) => far(one) - far(other));
      return text && best ? [name(text, best.middle, lookOf(best.quarter))] : [];
    });
  });
}
const isGreen = ([, , ground]: Quarter) => ground === 'park' || ground === 'hill';

/** A name in the middle of every stretch: which of them are written depends on the room between them. */
const along = (rank: Rank, look: Look): Name[] =>
  streets
    .filter((street) => street.rank === rank)
    .flatMap(({ name: text, line }) =>
      line.slice(1).map((end, index) => {
        const [from, to] = [spotOf(line[index] as Point), spotOf(end)];
        const turn = Math.atan((to[1] - from[1]) / (to[0] - from[0]));
        return { text, look, turn, spot: [(from[0] + to[0]) / 2, (from[1] + to[1]) / 2] as const };
      }),
    );

/** Names that must not be missing, the most important ones first. */
export const landmarks: readonly Name[] = [
  ...grids.map(({ town, toGround }) => name(town.city, toGround(0, 0), looks.city)),
  ...places
    .filter(({ kind }) => kind === 'station')
    .map(({ name: text, point, lines }) =>
      name(
        text,
        point,
        looks.station,
        lines?.map((letter) => ({ letter, colour: LINES[letter] ?? '#888' })),
      ),
    ),
  ...areas(
    ([, text, ground]) => (ground === 'water' ? text : undefined),
    () => looks.water,
  ),
  ...areas(
    ([ward]) => ward,
    () => looks.ward,
  ),
  ...areas(
    (quarter) => (isGreen(quarter) ? quarter[1] : undefined),
    () => looks.green,
  ),
  ...areas(
    (quarter) => (isGreen(quarter) || quarter[2] === 'water' ? undefined : quarter[1]),
    () => looks.quarter,
  ),
];

/** Names that are written where there is room. */
export const others: readonly Name[] = [
  ...along('motorway', looks.wide),
  ...along('wide', looks.wide),
  ...places.flatMap(({ kind, name: text, point }) =>
    kind === 'station' ? [] : [name(text, point, looks.place, [{ colour: KINDS[kind] }])],
  ),
  ...along('street', looks.street),
  ...along('lane', looks.lane),
];
