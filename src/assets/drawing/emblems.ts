import { emblem } from './glyphs';

const spokes = (x: number, y: number, radius: number) =>
  [0, 72, 144, 216, 288]
    .map(
      (degrees) =>
        `<path transform="rotate(${degrees} ${x} ${y})" d="M${x - radius * 0.1} ${y}l${-radius * 0.05} ${-radius * 0.6}h${radius * 0.3}l${-radius * 0.05} ${radius * 0.6}z" fill="#E5E8EC"/>`,
    )
    .join('');

/** A wheel from the side: tyre, rim, hub. */
export const wheel = (x: number, y: number, radius: number) =>
  [
    `<circle cx="${x}" cy="${y}" r="${radius}" fill="#1F2733"/>`,
    `<circle cx="${x}" cy="${y}" r="${radius * 0.66}" fill="#D3D8DF"/>`,
    `<circle cx="${x}" cy="${y}" r="${radius * 0.58}" fill="#5B6675"/>`,
    spokes(x, y, radius),
    `<circle cx="${x}" cy="${y}" r="${radius * 0.13}" fill="#D3D8DF"/>`,
  ].join('');

const won = (size: number, y: number, colour: string) =>
  `<text x="16" y="${y}" font-family="Pretendard" font-weight="800" font-size="${size}" fill="${colour}" text-anchor="middle">₩</text>`;

/** Objects on a grid of 32. The icon set behind `emblem` has them only with foreign currency, or in dull colours. */
const ownEmblems: Record<string, string> = {
  wheel: wheel(16, 16, 14),
  coin: `<circle cx="16" cy="16" r="14" fill="#F5B02E"/><circle cx="16" cy="16" r="11" fill="#FFD35C"/>${won(14, 21, '#B86F00')}`,
  'money-bag': `<path d="M12.500 8.500C6.500 12.500 3 18 3 22.500 3 28 8 30 16 30s13-2 13-7.500c0-4.500-3.500-10-9.500-14z" fill="#F5B02E"/><path d="M12 7L9.500 2.800C11.500 1.600 13.500 3.200 16 3.200s4.500-1.600 6.500-.4L20 7z" fill="#F5B02E"/><rect x="10.500" y="6.500" width="11" height="3.400" rx="1.700" fill="#B86F00"/>${won(13, 25, '#8A5200')}`,
  wrench:
    '<path transform="translate(2 2) scale(1.167)" d="M5.300 2.200c2.400-1 5.300-.500 7.200 1.400 1.700 1.700 2.200 4.100 1.600 6.300l7 7a3 3 0 0 1-4.200 4.200l-7-7c-2.200.600-4.600.100-6.300-1.600C1.700 10.600 1.200 7.700 2.200 5.300l3.600 3.600h3.100V5.800z" fill="#5B8DEF"/><path transform="translate(2 2) scale(1.167)" d="M9.900 14.100l7 7a3 3 0 0 0 4.200-4.200l-2.100-2.100-4.200 4.200-4.600-4.900z" fill="#3F6FD1"/>',
};

/** The SVG content of a coloured object on a grid of 32. */
export const emblemBody = (name: string) => ownEmblems[name] ?? emblem(name);
