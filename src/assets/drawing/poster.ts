import { mix } from './colours';
import { at, box, spot, thing, words } from './svg';

/** The design's screen width. */
export const WIDTH = 375;
const MARGIN = 24;

/** A part of a poster, drawn from its own upper edge. */
export type Block = { height: number; shape: string };
export type Ground = { from: string; to: string; ink: string; soft: string; card: string; accent: string };

export const grounds = {
  green: { from: '#DFF8EC', to: '#FFFFFF', ink: '#111111', soft: '#4B5563', card: '#FFFFFF', accent: '#00A862' },
  blue: { from: '#DCEEFF', to: '#FFFFFF', ink: '#111111', soft: '#4B5563', card: '#FFFFFF', accent: '#1479E6' },
  sand: { from: '#F6EFE2', to: '#FFFFFF', ink: '#111111', soft: '#57534E', card: '#FFFFFF', accent: '#B7791F' },
  white: { from: '#F1F4F8', to: '#FFFFFF', ink: '#111111', soft: '#4B5563', card: '#FFFFFF', accent: '#00A862' },
  night: { from: '#0E1621', to: '#25364A', ink: '#FFFFFF', soft: '#C3C7D0', card: '#2C3E54', accent: '#4DE0A3' },
} satisfies Record<string, Ground>;

/** Blocks that belong together, with little room between them. */
export function group(...blocks: readonly Block[]): Block {
  let height = 0;
  const shapes = blocks.map((block, index) => {
    const top = height + (index ? 28 : 0);
    height = top + block.height;
    return at(0, top, block.shape);
  });
  return { height, shape: shapes.join('') };
}

/** The blocks from top to bottom, each in the middle of a band; the last band ends `rest` above the lower edge. */
export function poster(height: number, ground: Ground, blocks: readonly Block[], rest = 0) {
  const air = (height - rest - blocks.reduce((sum, block) => sum + block.height, 0)) / blocks.length;
  const other = mix(ground.from, ground.to, 0.6);
  let y = 0;
  const bands = blocks.map((block, index) => {
    const top = y;
    y += block.height + air;
    return box(0, top, WIDTH, height - top, index % 2 ? other : ground.from) + at(0, top + air / 2, block.shape);
  });
  return bands.join('');
}

const middle = WIDTH / 2;

/** A small line, large lines, and an explanation below them. */
function heading(ground: Ground, small: string, large: readonly string[], notes: readonly string[] = []): Block {
  const size = 30;
  const top = small ? 30 : 0;
  const after = top + large.length * 40;
  return {
    height: after + notes.length * 24 + (notes.length ? 8 : 0),
    shape: [
      small && words(small, middle, 16, { size: 15, weight: 700, colour: ground.accent, align: 'middle' }),
      ...large.map((line, index) =>
        words(line, middle, top + 30 + index * 40, { size, weight: 800, colour: ground.ink, align: 'middle' }),
      ),
      ...notes.map((line, index) =>
        words(line, middle, after + 22 + index * 24, { size: 16, colour: ground.soft, align: 'middle' }),
      ),
    ].join(''),
  };
}

/** A heading with its content. */
export const section = (
  ground: Ground,
  [small, large, notes]: readonly [small: string, large: readonly string[], notes?: readonly string[]],
  ...blocks: readonly Block[]
) => group(heading(ground, small, large, notes), ...blocks);

/** A drawing as a block of a poster. */
export const stage = (height: number, shape: string): Block => ({ height, shape });

type Point = readonly [emblem: string, title: string, text: string];

/** The user's gains, each on a card. */
export const gains = (ground: Ground, points: readonly Point[]): Block => ({
  height: points.length * 106 - 12,
  shape: points
    .map(([emblem, title, text], index) =>
      at(
        MARGIN,
        index * 106,
        [
          box(0, 0, WIDTH - 2 * MARGIN, 94, ground.card, 16),
          thing(emblem, 18, 25, 44),
          words(title, 78, 42, { size: 18, weight: 700, colour: ground.ink }),
          words(text, 78, 67, { size: 14, colour: ground.soft }),
        ].join(''),
      ),
    )
    .join(''),
});

/** The steps to take, in order. */
export const steps = (ground: Ground, list: readonly string[]): Block => ({
  height: list.length * 70 - 12,
  shape: list
    .map((text, index) =>
      at(
        MARGIN,
        index * 70,
        [
          box(0, 0, WIDTH - 2 * MARGIN, 58, ground.card, 29),
          spot(29, 29, 15, ground.accent),
          words(String(index + 1), 29, 34.5, { size: 15, weight: 800, colour: '#FFFFFF', align: 'middle' }),
          words(text, 56, 34.5, { size: 16, weight: 500, colour: ground.ink }),
        ].join(''),
      ),
    )
    .join(''),
});

/** Questions with their answers, for the partners' pages of the local back end. */
export const answers = (ground: Ground, list: readonly (readonly [question: string, answer: string])[]): Block => ({
  height: list.length * 88 - 12,
  shape: list
    .map(([question, answer], index) =>
      at(
        MARGIN,
        index * 88,
        [
          box(0, 0, WIDTH - 2 * MARGIN, 76, ground.card, 16),
          words('Q', 20, 33, { size: 17, weight: 800, colour: ground.accent }),
          words(question, 42, 33, { size: 15.5, weight: 700, colour: ground.ink }),
          words(answer, 42, 56, { size: 13.5, colour: ground.soft }),
        ].join(''),
      ),
    )
    .join(''),
});
