import { circle, emblemAt, rect, textLine, translate } from './svg';
import { HEADING } from './texts';

/** The design's screen width. */
export const WIDTH = 375;
const MARGIN = 24;

/** A part of a poster, drawn from its own upper edge. */
export type Block = { height: number; shape: string };
export type PosterTheme = {
  /** The colours behind the blocks, in turn. */
  bands: readonly [string, string];
  ink: string;
  mutedInk: string;
  card: string;
  accent: string;
};

export const themes = {
  green: { bands: ['#DFF8EC', '#f2fcf7'], ink: '#111111', mutedInk: '#4B5563', card: '#FFFFFF', accent: '#00A862' },
  blue: { bands: ['#DCEEFF', '#f1f8ff'], ink: '#111111', mutedInk: '#4B5563', card: '#FFFFFF', accent: '#1479E6' },
  sand: { bands: ['#F6EFE2', '#fbf9f3'], ink: '#111111', mutedInk: '#57534E', card: '#FFFFFF', accent: '#B7791F' },
  white: { bands: ['#F1F4F8', '#f9fbfc'], ink: '#111111', mutedInk: '#4B5563', card: '#FFFFFF', accent: '#00A862' },
  night: { bands: ['#0E1621', '#1c293a'], ink: '#FFFFFF', mutedInk: '#C3C7D0', card: '#2C3E54', accent: '#4DE0A3' },
} satisfies Record<string, PosterTheme>;

/** Blocks that belong together, with little room between them. */
export function group(...blocks: readonly Block[]): Block {
  let height = 0;
  const shapes = blocks.map((block, index) => {
    const top = height + (index ? 28 : 0);
    height = top + block.height;
    return translate(0, top, block.shape);
  });
  return { height, shape: shapes.join('') };
}

/** The blocks from top to bottom, each in the middle of a band. The last band goes on for `bottomSpace` below its block. */
export function poster(height: number, theme: PosterTheme, blocks: readonly Block[], bottomSpace = 0) {
  const gap = (height - bottomSpace - blocks.reduce((sum, block) => sum + block.height, 0)) / blocks.length;
  let y = 0;
  const bands = blocks.map((block, index) => {
    const top = y;
    y += block.height + gap;
    return (
      // Each band goes down to the poster's end; the next one is drawn over it.
      rect(0, top, WIDTH, height - top, theme.bands[index % 2 ? 1 : 0]) + translate(0, top + gap / 2, block.shape)
    );
  });
  return bands.join('');
}

const middle = WIDTH / 2;

/** A small line (the kicker), a large title, and notes below it. */
function heading(
  theme: PosterTheme,
  kicker: string,
  titleLines: readonly string[],
  notes: readonly string[] = [],
): Block {
  const size = 30;
  const top = kicker ? 30 : 0;
  const notesTop = top + titleLines.length * 40;
  const lines = [
    kicker && textLine(kicker, middle, 16, { size: 15, weight: 700, colour: theme.accent, align: 'middle' }),
    ...titleLines.map((line, index) =>
      textLine(line, middle, top + 30 + index * 40, { size, weight: 800, colour: theme.ink, align: 'middle' }),
    ),
    ...notes.map((line, index) =>
      textLine(line, middle, notesTop + 22 + index * 24, { size: 16, colour: theme.mutedInk, align: 'middle' }),
    ),
  ].join('');
  return {
    height: notesTop + notes.length * 24 + (notes.length ? 8 : 0),
    shape: titleLines.length ? `<g ${HEADING}>${lines}</g>` : lines,
  };
}

/** A heading with its content. */
export const section = (
  theme: PosterTheme,
  [kicker, titleLines, notes]: readonly [kicker: string, titleLines: readonly string[], notes?: readonly string[]],
  ...blocks: readonly Block[]
) => group(heading(theme, kicker, titleLines, notes), ...blocks);

/** A drawing as a block of a poster. */
export const drawingBlock = (height: number, shape: string): Block => ({ height, shape });

type Point = readonly [emblem: string, title: string, text: string];

/** What the user gains, each point on a card. */
export const benefits = (theme: PosterTheme, points: readonly Point[]): Block => ({
  height: points.length * 106 - 12,
  shape: points
    .map(([emblem, title, text], index) =>
      translate(
        MARGIN,
        index * 106,
        [
          rect(0, 0, WIDTH - 2 * MARGIN, 94, theme.card, 16),
          emblemAt(emblem, 18, 25, 44),
          textLine(title, 78, 42, { size: 18, weight: 700, colour: theme.ink }),
          textLine(text, 78, 67, { size: 14, colour: theme.mutedInk }),
        ].join(''),
      ),
    )
    .join(''),
});

/** The steps to take, in order. */
export const steps = (theme: PosterTheme, list: readonly string[]): Block => ({
  height: list.length * 70 - 12,
  shape: list
    .map((text, index) =>
      translate(
        MARGIN,
        index * 70,
        [
          rect(0, 0, WIDTH - 2 * MARGIN, 58, theme.card, 29),
          circle(29, 29, 15, theme.accent),
          textLine(String(index + 1), 29, 34.5, { size: 15, weight: 800, colour: '#FFFFFF', align: 'middle' }),
          textLine(text, 56, 34.5, { size: 16, weight: 500, colour: theme.ink }),
        ].join(''),
      ),
    )
    .join(''),
});

/** Questions with their answers, for the partners' pages of the local back end. */
export const questions = (
  theme: PosterTheme,
  list: readonly (readonly [question: string, answer: string])[],
): Block => ({
  height: list.length * 88 - 12,
  shape: list
    .map(([question, answer], index) =>
      translate(
        MARGIN,
        index * 88,
        [
          rect(0, 0, WIDTH - 2 * MARGIN, 76, theme.card, 16),
          textLine('Q', 20, 33, { size: 17, weight: 800, colour: theme.accent }),
          textLine(question, 42, 33, { size: 15.5, weight: 700, colour: theme.ink }),
          textLine(answer, 42, 56, { size: 13.5, colour: theme.mutedInk }),
        ].join(''),
      ),
    )
    .join(''),
});
