import { emblemBody } from './emblems';
import { glyph } from './glyphs';

/** A picture: its size in points, the number of pixels a point, and its content. */
export type Picture = { width: number; height: number; density: 1 | 2 | 3; draw: () => string };

export const picture = (width: number, height: number, draw: () => string, density: 2 | 3 = 3): Picture => ({
  width,
  height,
  density,
  draw,
});

export const translate = (x: number, y: number, shape: string, scale = 1) =>
  `<g transform="translate(${x} ${y})${scale === 1 ? '' : ` scale(${scale})`}">${shape}</g>`;

export const rect = (
  x: number,
  y: number,
  width: number,
  height: number,
  colour: string,
  radius = 0,
  attributes = '',
) => `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${radius}" fill="${colour}" ${attributes}/>`;

export const circle = (x: number, y: number, radius: number, colour: string, attributes = '') =>
  `<circle cx="${x}" cy="${y}" r="${radius}" fill="${colour}" ${attributes}/>`;

export const stroke = (path: string, colour: string, width: number, attributes = '') =>
  `<path d="${path}" fill="none" stroke="${colour}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round" ${attributes}/>`;

/** A rectangle that fades from one colour at the top to another at the bottom; `name` is the gradient's id. */
export const verticalGradient = (name: string, width: number, height: number, from: string, to: string) =>
  `<linearGradient id="${name}" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="${from}"/><stop offset="1" stop-color="${to}"/></linearGradient>${rect(0, 0, width, height, `url(#${name})`)}`;

type TextStyle = { size: number; colour?: string; weight?: 400 | 500 | 700 | 800; align?: 'start' | 'middle' | 'end' };

const escapeXml = (text: string) => text.replaceAll('&', '&amp;').replaceAll('<', '&lt;');

/** One line of text; `y` is its baseline. */
export const textLine = (
  text: string,
  x: number,
  y: number,
  { size, colour = '#111111', weight = 500, align }: TextStyle,
) =>
  `<text x="${x}" y="${y}" font-family="Pretendard" font-size="${size}" font-weight="${weight}" fill="${colour}" text-anchor="${align ?? 'start'}">${escapeXml(text)}</text>`;

/** A one-coloured shape by its name, `size` wide, with its upper left corner at x, y. */
export const glyphAt = (name: string, x: number, y: number, size: number, colour: string) =>
  translate(x, y, glyph(name).replaceAll('currentColor', colour), size / 24);

/** An object in colours, `size` wide, with its upper left corner at x, y. */
export const emblemAt = (name: string, x: number, y: number, size: number) =>
  `<svg x="${x}" y="${y}" width="${size}" height="${size}" viewBox="0 0 32 32">${emblemBody(name)}</svg>`;
