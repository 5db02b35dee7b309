import { type Hue, hues, type Tone, tone } from './colours';
import { glyph } from './glyphs';

// The looks of icons, all on a grid of 24. Screens may repaint an icon in one colour, which fills every opaque pixel:
// so the white parts of such icons are holes, not paint.

const recolour = (shape: string, colour: string) => shape.replaceAll('currentColor', colour);
const scaled = (shape: string, size: number) =>
  `<g transform="translate(${12 - size / 2} ${12 - size / 2}) scale(${size / 24})">${shape}</g>`;

/** A shape in one colour: a glyph's name, or a drawing with `currentColor`. */
export const singleColour = (shape: string, colour: Tone = 'ink') =>
  recolour(shape.includes('<') ? shape : glyph(shape), tone[colour]);
/** The same in the strong colour of a hue. */
export const inHue = (shape: string, hue: Hue) => recolour(shape.includes('<') ? shape : glyph(shape), hues[hue][1]);
export const line = (name: string, colour: Tone = 'ink') => singleColour(`${name}-line`, colour);
export const fill = (name: string, colour: Tone = 'ink') => singleColour(`${name}-fill`, colour);

/**
 * A filled round glyph whose cut-out, such as a check, is white on any background. Not for icons that screens repaint.
 */
export const solid = (name: string, colour: Tone) => `<circle cx="12" cy="12" r="7" fill="#fff"/>${fill(name, colour)}`;

/** A pale shape with room around it, for an empty list or search. */
export const emptyState = (name: string) => scaled(fill(name, 'pale'), 18);

/** A white shape on a disc. */
export const disc = (shape: string, background: Tone, colour: Tone = 'white', size = 14) =>
  `<circle cx="12" cy="12" r="11" fill="${tone[background]}"/>${scaled(singleColour(shape, colour), size)}`;

/** The pale square of categories and menus. */
export const tile = (shape: string, hue: Hue) => {
  const [background, colour] = hues[hue];
  return `<rect width="24" height="24" rx="7" fill="${background}"/>${scaled(recolour(shape.includes('<') ? shape : glyph(shape), colour), 14.5)}`;
};

const centredText = (text: string, size: number, colour: string, weight = 700, middle = 12) =>
  `<text x="12" y="${(middle + size * 0.36).toFixed(2)}" font-family="Pretendard" font-weight="${weight}" font-size="${size.toFixed(2)}" fill="${colour}" text-anchor="middle">${text}</text>`;
const KOREAN = /[가-힣]/;
/** The width of a text, estimated in font sizes. */
const estimateWidth = (text: string) =>
  [...text].reduce((sum, letter) => sum + (KOREAN.test(letter) ? 0.9 : /[MW]/.test(letter) ? 0.92 : 0.68), 0);

/** The largest size of a company's name, as a share of its badge's width: in one row, and in two. */
const MAX_SIZE = { oneRow: 0.54, twoRows: 0.42 };

/** A Korean name of four syllables or more stands in two rows, where it can be larger than in one. */
function initialsText(text: string, maxWidth: number, colour: string, weight: number) {
  const half = Math.floor(text.length / 2);
  const rows = /^[가-힣]{4,}$/.test(text) ? [text.slice(0, half), text.slice(half)] : [text];
  const maxSize = maxWidth * (rows.length > 1 ? MAX_SIZE.twoRows : MAX_SIZE.oneRow);
  const size = Math.min(maxSize, maxWidth / Math.max(...rows.map(estimateWidth)));
  return rows
    .map((row, index) => centredText(row, size, colour, weight, 12 + (index - (rows.length - 1) / 2) * size * 1.06))
    .join('');
}

/** Companies have no logos here, only their short names on a neutral badge. */
export const initials = (text: string, background: Tone | 'none' = 'mist', colour: Tone = 'dark') => {
  if (background === 'none') return initialsText(text, 23, tone[colour], 800);
  // Three syllables may come nearer to the badge's edge: smaller ones could not be read.
  const maxWidth = /^[가-힣]{3}$/.test(text) ? 20.5 : 17.5;
  return `<circle cx="12" cy="12" r="12" fill="${tone[background]}"/>${initialsText(text, maxWidth, tone[colour], 700)}`;
};
/** A letter on a disc. */
export const sign = (letter: string, background: Tone, colour: Tone = 'white') =>
  `<circle cx="12" cy="12" r="11" fill="${tone[background]}"/>${centredText(letter, 14, tone[colour], 800)}`;
