import { type Hue, hues, type Tone, tone } from './colours';
import { glyph } from './glyphs';

// All looks are drawn on a grid of 24. Screens may repaint an icon in one colour, which fills every opaque pixel: white
// parts of such icons are cut out, not painted.

const painted = (shape: string, colour: string) => shape.replaceAll('currentColor', colour);
const scaled = (shape: string, size: number) =>
  `<g transform="translate(${12 - size / 2} ${12 - size / 2}) scale(${size / 24})">${shape}</g>`;

/** A plain shape, by its name or as a drawing. */
export const plain = (shape: string, colour: Tone = 'ink') =>
  painted(shape.includes('<') ? shape : glyph(shape), tone[colour]);
/** A plain shape in the strong colour of a hue. */
export const hued = (shape: string, hue: Hue) => painted(shape.includes('<') ? shape : glyph(shape), hues[hue][1]);
export const line = (name: string, colour: Tone = 'ink') => plain(`${name}-line`, colour);
export const fill = (name: string, colour: Tone = 'ink') => plain(`${name}-fill`, colour);

/** A filled round mark whose inside stays white on any ground. Not for icons that are repainted. */
export const solid = (name: string, colour: Tone) => `<circle cx="12" cy="12" r="7" fill="#fff"/>${fill(name, colour)}`;

/** A large pale shape for an empty list or search. */
export const faint = (name: string) => scaled(fill(name, 'pale'), 18);

/** A white shape on a disc. */
export const disc = (shape: string, ground: Tone, colour: Tone = 'white', size = 14) =>
  `<circle cx="12" cy="12" r="11" fill="${tone[ground]}"/>${scaled(plain(shape, colour), size)}`;

/** The pale square of categories and menus. */
export const tile = (shape: string, hue: Hue) => {
  const [ground, strong] = hues[hue];
  return `<rect width="24" height="24" rx="7" fill="${ground}"/>${scaled(painted(shape.includes('<') ? shape : glyph(shape), strong), 14.5)}`;
};

const text = (words: string, size: number, colour: string, weight = 700, middle = 12) =>
  `<text x="12" y="${(middle + size * 0.36).toFixed(2)}" font-family="Pretendard" font-weight="${weight}" font-size="${size.toFixed(2)}" fill="${colour}" text-anchor="middle">${words}</text>`;
const wide = /[가-힣]/;
/** The width of a text, estimated in font sizes. */
const lengthOf = (words: string) =>
  [...words].reduce((sum, sign) => sum + (wide.test(sign) ? 0.9 : /[MW]/.test(sign) ? 0.92 : 0.68), 0);

/** A long Korean name stands in two rows, and so is larger than in one. */
function name(words: string, room: number, colour: string, weight: number) {
  const half = Math.floor(words.length / 2);
  const rows = /^[가-힣]{4,}$/.test(words) ? [words.slice(0, half), words.slice(half)] : [words];
  const size = Math.min(room * (rows.length > 1 ? 0.42 : 0.54), room / Math.max(...rows.map(lengthOf)));
  return rows
    .map((row, index) => text(row, size, colour, weight, 12 + (index - (rows.length - 1) / 2) * size * 1.06))
    .join('');
}

/** Companies have no logos here, only their short names on a neutral badge. */
export const initials = (words: string, ground: Tone | 'none' = 'mist', colour: Tone = 'dark') => {
  if (ground === 'none') return name(words, 23, tone[colour], 800);
  // Three syllables make a low row, which may come nearer to the disc's edge: smaller they could not be read.
  const room = /^[가-힣]{3}$/.test(words) ? 20.5 : 17.5;
  return `<circle cx="12" cy="12" r="12" fill="${tone[ground]}"/>${name(words, room, tone[colour], 700)}`;
};
/** A letter on a disc. */
export const sign = (letter: string, ground: Tone, colour: Tone = 'white') =>
  `<circle cx="12" cy="12" r="11" fill="${tone[ground]}"/>${text(letter, 14, tone[colour], 800)}`;
