import { circle, type Picture, picture, rect, stroke } from '@/assets/drawing/svg';
import type { PictureAddress } from './pictureAddress';

const line = (path: string) => stroke(path, 'currentColor', 7);
const frames = [
  '<circle cx="48" cy="48" r="38" fill="none" stroke="currentColor" stroke-width="6"/>',
  line('M48 10l34 11v27c0 20-13 32-34 39C27 80 14 68 14 48V21z'),
  line('M48 9l34 19v40L48 87 14 68V28z'),
  '<rect x="13" y="13" width="70" height="70" rx="18" fill="none" stroke="currentColor" stroke-width="6"/>',
  line('M48 6l42 42-42 42L6 48z'),
];
const signs = [
  line('M31 42l17-13 17 13M31 61l17-13 17 13'),
  line('M29 54c7-14 13-14 19-4s12 10 19-4'),
  circle(48, 36, 7, 'currentColor') + circle(36, 56, 7, 'currentColor') + circle(60, 56, 7, 'currentColor'),
  line('M34 62V44M48 62V32M62 62V44'),
  rect(32, 36, 32, 8, 'currentColor', 4) + rect(38, 52, 20, 8, 'currentColor', 4),
  line('M48 30l6 12 13 2-9 9 2 13-12-6-12 6 2-13-9-9 13-2z'),
];

/**
 * An invented logo for a car maker, white or dark on a transparent ground. The number at the end of the address decides
 * which. As 5 frames and 6 signs have no common divisor, 30 numbers in a row give 30 different logos.
 */
export const mark = ({ name, words }: PictureAddress): Picture => {
  const number = Number(name.match(/\d+$/)?.[0] ?? 0);
  const colour = words.includes('white') ? '#FFFFFF' : '#374151';
  const shape = `${frames[number % frames.length]}${signs[number % signs.length]}`;
  return picture(96, 96, () => `<g color="${colour}">${shape}</g>`);
};
