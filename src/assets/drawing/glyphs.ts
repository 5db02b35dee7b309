import { readFileSync } from 'node:fs';
import { packageFile } from './packageFile';

type IconSet = {
  width?: number;
  icons: Record<string, { body: string }>;
  aliases?: Record<string, { parent: string }>;
};

const opened = new Map<string, IconSet>();

function fromSet(name: string, icon: string) {
  let set = opened.get(name);
  if (!set) {
    set = JSON.parse(readFileSync(packageFile(`@iconify-json/${name}/icons.json`), 'utf8')) as IconSet;
    opened.set(name, set);
  }
  return set.icons[set.aliases?.[icon]?.parent ?? icon]?.body;
}

/** Shapes that no set has, on the same grid of 24. */
const own: Record<string, string> = {
  dot: '<circle cx="12" cy="12" r="10" fill="currentColor"/>',
  bullet: '<circle cx="12" cy="12" r="3" fill="currentColor"/>',
  ring: '<circle cx="12" cy="12" r="9" fill="none" stroke="currentColor" stroke-width="2"/>',
  box: '<rect x="3" y="3" width="18" height="18" rx="4" fill="none" stroke="currentColor" stroke-width="2"/>',
  sparkle:
    '<path fill="currentColor" d="M12 1c1.2 6.6 4.4 9.8 11 11-6.6 1.2-9.8 4.4-11 11-1.2-6.6-4.4-9.8-11-11 6.6-1.2 9.8-4.4 11-11z"/>',
  drop: '<path fill="currentColor" d="M12 2c4.5 5 7 8.6 7 12a7 7 0 0 1-14 0c0-3.4 2.5-7 7-12z"/>',
  'spark-plug':
    '<path fill="currentColor" d="M11 1.500h2v2.500h1.400l.8 6H8.800l.8-6H11zM7 11h10v3.500H7zM9 15.500h6V19H9zM11.2 19.500h1.600v1.300h-1.600zM7.6 20h1.400v1.800h4.200v1.200H7.600z"/>',
  point: circled('P'),
  parking: boxed('P'),
  hydrogen:
    '<text x="9.5" y="17.5" font-family="Pretendard" font-weight="800" font-size="16" text-anchor="middle" fill="currentColor">H</text><text x="18.5" y="20.5" font-family="Pretendard" font-weight="800" font-size="10" text-anchor="middle" fill="currentColor">2</text>',
};

function letter(text: string) {
  return `<text x="12" y="16.4" font-family="Pretendard" font-weight="800" font-size="12.5" text-anchor="middle" fill="currentColor">${text}</text>`;
}
function circled(text: string) {
  return `<circle cx="12" cy="12" r="9" fill="none" stroke="currentColor" stroke-width="2"/>${letter(text)}`;
}
function boxed(text: string) {
  return `<rect x="3" y="3" width="18" height="18" rx="4.5" fill="none" stroke="currentColor" stroke-width="2"/>${letter(text)}`;
}

/** A one-coloured shape on a grid of 24: a name of our own, of the set "mingcute", or of "mdi" with that prefix. */
export function glyph(name: string): string {
  const body = own[name] ?? (name.startsWith('mdi:') ? fromSet('mdi', name.slice(4)) : fromSet('mingcute', name));
  if (!body) throw new Error(`no glyph "${name}"`);
  return body;
}

const gap = (name: string, shape: string) =>
  `<mask id="${name}"><rect width="24" height="24" fill="#fff"/>${shape}</mask>`;

/** A shape with a small second one at its corner, and air between them. */
export function marked(name: string, mark: string, corner: 'top' | 'bottom' = 'bottom') {
  const y = corner === 'top' ? 6 : 18;
  return [
    gap('mark', `<circle cx="18" cy="${y}" r="6.6"/>`),
    `<g mask="url(#mark)">${glyph(name)}</g>`,
    `<g transform="translate(12.5 ${y - 5.5}) scale(.458)">${glyph(mark)}</g>`,
  ].join('');
}

/** A crossed-out shape. */
export const struck = (name: string) =>
  [
    gap('cross', '<path d="M4.5 2.500l17 17" stroke="#000" stroke-width="5"/>'),
    `<g mask="url(#cross)">${glyph(name)}</g>`,
    '<path d="M3.5 3.500l17 17" stroke="currentColor" stroke-width="2" stroke-linecap="round"/>',
  ].join('');

/** A shape under falling water. */
export const showered = (name: string) =>
  [
    `<g transform="translate(2.4 5.8) scale(.8)">${glyph(name)}</g>`,
    ...[6, 12, 18].map((x, index) => {
      const y = index === 1 ? 0.6 : 2;
      return `<g transform="translate(${x - 2.4} ${y}) scale(.2)">${glyph('drop')}</g>`;
    }),
  ].join('');

/** A picture in colours on a grid of 32, from the set "fluent-emoji-flat". */
export function emblem(name: string): string {
  const body = fromSet('fluent-emoji-flat', name);
  if (!body) throw new Error(`no emblem "${name}"`);
  return body;
}
