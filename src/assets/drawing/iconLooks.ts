import { type Hue, hues, type Tone, tone } from './colours';
import { emblem, glyph } from './glyphs';

// Every look is drawn on a grid of 24. Screens may repaint an icon in one colour, which fills every opaque pixel:
// what is tinted must be cut out, not painted white.

const painted = (shape: string, colour: string) => shape.replaceAll('currentColor', colour);
const scaled = (shape: string, size: number) =>
  `<g transform="translate(${12 - size / 2} ${12 - size / 2}) scale(${size / 24})">${shape}</g>`;

/** A plain shape; anything that is no name is taken as drawn. */
export const plain = (shape: string, colour: Tone = 'ink') =>
  painted(shape.includes('<') ? shape : glyph(shape), tone[colour]);
export const line = (name: string, colour: Tone = 'ink') => plain(`${name}-line`, colour);
export const fill = (name: string, colour: Tone = 'ink') => plain(`${name}-fill`, colour);

/** A filled round mark whose inside stays white on any ground. Not for icons that are tinted. */
export const solid = (name: string, colour: Tone) => `<circle cx="12" cy="12" r="7" fill="#fff"/>${fill(name, colour)}`;

/** What an empty list or search shows: a large pale shape with air around it. */
export const faint = (name: string) => scaled(fill(name, 'pale'), 18);

/** A white shape on a disc. */
export const disc = (shape: string, ground: Tone, colour: Tone = 'white', size = 14) =>
  `<circle cx="12" cy="12" r="11" fill="${tone[ground]}"/>${scaled(plain(shape, colour), size)}`;

/** The pale square of categories and menus. */
export const tile = (shape: string, hue: Hue) => {
  const [ground, strong] = hues[hue];
  return `<rect width="24" height="24" rx="7" fill="${ground}"/>${scaled(painted(shape.includes('<') ? shape : glyph(shape), strong), 14.5)}`;
};

/** A picture in colours on a pale disc, for sheets that explain something. */
export const story = (name: string, hue: Hue) =>
  `<circle cx="12" cy="12" r="12" fill="${hues[hue][0]}"/><svg x="4.5" y="4.5" width="15" height="15" viewBox="0 0 32 32">${emblem(name)}</svg>`;

const text = (words: string, size: number, colour: string, weight = 700) =>
  `<text x="12" y="${12 + size * 0.36}" font-family="Pretendard" font-weight="${weight}" font-size="${size}" fill="${colour}" text-anchor="middle">${words}</text>`;
const wide = /[가-힣]/;
const fitting = (words: string, room: number) =>
  Math.min(room * 0.54, room / [...words].reduce((sum, sign) => sum + (wide.test(sign) ? 0.9 : 0.68), 0));

/** A company is never shown by its mark or colours, only by short initials on a neutral badge. */
export const initials = (words: string, ground: Tone | 'none' = 'mist', colour: Tone = 'dark') =>
  ground === 'none'
    ? text(words, fitting(words, 23), tone[colour], 800)
    : `<circle cx="12" cy="12" r="12" fill="${tone[ground]}"/>${text(words, fitting(words, 17.5), tone[colour])}`;
export const sign = (letter: string, ground: Tone, colour: Tone = 'white') =>
  `<circle cx="12" cy="12" r="11" fill="${tone[ground]}"/>${text(letter, 14, tone[colour], 800)}`;
