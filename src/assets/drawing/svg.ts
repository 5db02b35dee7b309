import { objectOf } from './emblems';
import { glyph } from './glyphs';

/** A picture: its size in points, the number of pixels a point, and its content. */
export type Picture = { width: number; height: number; density: 1 | 2 | 3; draw: () => string };

export const picture = (width: number, height: number, draw: () => string, density: 2 | 3 = 3): Picture => ({
  width,
  height,
  density,
  draw,
});

export const at = (x: number, y: number, shape: string, scale = 1) =>
  `<g transform="translate(${x} ${y})${scale === 1 ? '' : ` scale(${scale})`}">${shape}</g>`;

export const box = (x: number, y: number, width: number, height: number, colour: string, radius = 0, more = '') =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${radius}" fill="${colour}" ${more}/>`;

export const spot = (x: number, y: number, radius: number, colour: string, more = '') =>
  `<circle cx="${x}" cy="${y}" r="${radius}" fill="${colour}" ${more}/>`;

export const stroke = (path: string, colour: string, width: number, more = '') =>
  `<path d="${path}" fill="none" stroke="${colour}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round" ${more}/>`;

/** A ground with one colour at the top and another at the bottom. */
export const fade = (name: string, width: number, height: number, from: string, to: string) =>
  `<linearGradient id="${name}" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="${from}"/><stop offset="1" stop-color="${to}"/></linearGradient>${box(0, 0, width, height, `url(#${name})`)}`;

type Words = { size: number; colour?: string; weight?: 400 | 500 | 700 | 800; align?: 'start' | 'middle' | 'end' };

const plainText = (text: string) => text.replaceAll('&', '&amp;').replaceAll('<', '&lt;');

/** One line of text; `y` is its baseline. */
export const words = (text: string, x: number, y: number, { size, colour = '#111111', weight = 500, align }: Words) =>
  `<text x="${x}" y="${y}" font-family="Pretendard" font-size="${size}" font-weight="${weight}" fill="${colour}" text-anchor="${align ?? 'start'}">${plainText(text)}</text>`;

/** A one-coloured shape by its name, `size` wide, with its upper left corner at x, y. */
export const sign = (name: string, x: number, y: number, size: number, colour: string) =>
  at(x, y, glyph(name).replaceAll('currentColor', colour), size / 24);

/** An object in colours, `size` wide, with its upper left corner at x, y. */
export const thing = (name: string, x: number, y: number, size: number) =>
  `<svg x="${x}" y="${y}" width="${size}" height="${size}" viewBox="0 0 32 32">${objectOf(name)}</svg>`;
