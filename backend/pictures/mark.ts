import { at, box, type Picture, picture, spot, stroke } from '@/assets/drawing/svg';
import type { Asked } from './asked';

const line = (path: string) => stroke(path, '#FFFFFF', 7);
const frames = [
  '<circle cx="48" cy="48" r="38" fill="none" stroke="#FFFFFF" stroke-width="6"/>',
  line('M48 10l34 11v27c0 20-13 32-34 39C27 80 14 68 14 48V21z'),
  line('M48 9l34 19v40L48 87 14 68V28z'),
  '<rect x="13" y="13" width="70" height="70" rx="18" fill="none" stroke="#FFFFFF" stroke-width="6"/>',
];
const signs = [
  line('M31 42l17-13 17 13M31 61l17-13 17 13'),
  line('M29 54c7-14 13-14 19-4s12 10 19-4'),
  spot(48, 36, 7, '#FFFFFF') + spot(36, 56, 7, '#FFFFFF') + spot(60, 56, 7, '#FFFFFF'),
  line('M34 62V44M48 62V32M62 62V44'),
  box(32, 36, 32, 8, '#FFFFFF', 4) + box(38, 52, 20, 8, '#FFFFFF', 4),
  line('M48 30l6 12 13 2-9 9 2 13-12-6-12 6 2-13-9-9 13-2z'),
];

/** A car maker's mark in white on nothing. Its name stands beside it. */
export const mark = ({ seed }: Asked): Picture =>
  picture(96, 96, () => at(0, 0, `${frames[seed % frames.length]}${signs[(seed >>> 4) % signs.length]}`));
