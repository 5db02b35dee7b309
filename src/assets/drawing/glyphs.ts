import { readFileSync } from 'node:fs';
import { packageFile } from './packageFile';

type IconSet = {
  width?: number;
  icons: Record<string, { body: string }>;
  aliases?: Record<string, { parent: string }>;
};

const loadedSets = new Map<string, IconSet>();

function bodyFromSet(name: string, icon: string) {
  let set = loadedSets.get(name);
  if (!set) {
    set = JSON.parse(readFileSync(packageFile(`@iconify-json/${name}/icons.json`), 'utf8')) as IconSet;
    loadedSets.set(name, set);
  }
  return set.icons[set.aliases?.[icon]?.parent ?? icon]?.body;
}

/** The outline of a gearwheel: eight teeth with four corners each, the first and the last at the tooth's foot. */
const gear = Array.from({ length: 8 }, (_, tooth) =>
  [-0.31, -0.2, 0.2, 0.31].map((part, corner) => {
    const angle = ((tooth + part) / 8) * 2 * Math.PI;
    const radius = corner % 3 ? 10.2 : 7.6;
    return `${(12 + radius * Math.sin(angle)).toFixed(2)} ${(12 - radius * Math.cos(angle)).toFixed(2)}`;
  }),
).flat();
const penAttributes =
  'fill="none" stroke="currentColor" stroke-width="2" stroke-linecap="round" stroke-linejoin="round"';
const dropInside =
  '<path fill="currentColor" d="M12 7.500c1.900 2.300 3 3.900 3 5.500a3 3 0 0 1-6 0c0-1.600 1.100-3.200 3-5.500z"/>';

const wonSign = 'M7.600 8.600l2 6.800 2.400-6.300 2.400 6.300 2-6.800M6.700 11.900h10.600';

/** Shapes that the icon sets lack, on the same grid of 24. */
const ownGlyphs: Record<string, string> = {
  dot: '<circle cx="12" cy="12" r="10" fill="currentColor"/>',
  bullet: '<circle cx="12" cy="12" r="3" fill="currentColor"/>',
  ring: '<circle cx="12" cy="12" r="9" fill="none" stroke="currentColor" stroke-width="2"/>',
  box: '<rect x="3" y="3" width="18" height="18" rx="4" fill="none" stroke="currentColor" stroke-width="2"/>',
  sparkle:
    '<path fill="currentColor" d="M12 1c1.2 6.6 4.4 9.8 11 11-6.6 1.2-9.8 4.4-11 11-1.2-6.6-4.4-9.8-11-11 6.6-1.2 9.8-4.4 11-11z"/>',
  drop: '<path fill="currentColor" d="M12 2c4.5 5 7 8.6 7 12a7 7 0 0 1-14 0c0-3.4 2.5-7 7-12z"/>',
  'spark-plug': `<path d="M12 2v2.500M9.600 4.500h4.800l1 6.500H8.600zM7 11h10v4H7zM9 15v4.500h6V15M12 19.500v.5M15 19.500V22.500h-3" ${penAttributes}/>`,
  'gear-oil': `<path d="M${gear.join('L')}z" ${penAttributes}/>${dropInside}`,
  'brake-oil': `<circle cx="12" cy="12" r="7" ${penAttributes}/><path d="M4.600 5.400a10 10 0 0 0 0 13.200M19.400 5.400a10 10 0 0 1 0 13.200" ${penAttributes}/>${dropInside}`,
  'brake-pad': `<path d="M13.200 19.900a8.500 8.500 0 1 1 5.200-13.600M17.600 8.200l3.900 1.300v7l-3.900 1.300c-.9-1-1.300-2.700-1.300-4.800s.4-3.800 1.300-4.800z" ${penAttributes}/><circle cx="11" cy="11.500" r="2.800" ${penAttributes}/>`,
  redo: `<path d="M20 12a8 8 0 1 1-2.400-5.700L20 8.600M20 4v4.600h-4.600" ${penAttributes}/>`,
  history: `<path d="M4 12a8 8 0 1 0 2.400-5.700L4 8.600M4 4v4.600h4.600M12 8v4.300l3 1.800" ${penAttributes}/>`,
  won: `<circle cx="12" cy="12" r="9" ${penAttributes}/><path d="${wonSign}" fill="none" stroke="currentColor" stroke-width="1.500" stroke-linecap="round" stroke-linejoin="round"/>`,
  'won-coin': `<mask id="won"><rect width="24" height="24" fill="#fff"/><path d="${wonSign}" fill="none" stroke="#000" stroke-width="1.500" stroke-linecap="round" stroke-linejoin="round"/></mask><circle cx="12" cy="12" r="10" fill="currentColor" mask="url(#won)"/>`,
  plus: '<path d="M12 3v18M3 12h18" fill="none" stroke="currentColor" stroke-width="4.600" stroke-linecap="round"/>',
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

/**
 * A one-coloured shape on a grid of 24. `name`: one of `ownGlyphs` or of the icon set "mingcute"; "mdi:anchor" is the
 * icon "anchor" of the set "mdi".
 */
export function glyph(name: string): string {
  const body =
    ownGlyphs[name] ?? (name.startsWith('mdi:') ? bodyFromSet('mdi', name.slice(4)) : bodyFromSet('mingcute', name));
  if (!body) throw new Error(`no glyph "${name}"`);
  return body;
}

/** A mask with the id `name` that cuts a shape out of a drawing. */
const maskWithout = (name: string, shape: string) =>
  `<mask id="${name}"><rect width="24" height="24" fill="#fff"/>${shape}</mask>`;

/** A glyph with a small second one at its corner, and a gap between them. */
export function withBadge(name: string, badge: string, corner: 'top' | 'bottom' = 'bottom') {
  const y = corner === 'top' ? 6 : 18;
  return [
    maskWithout('mark', `<circle cx="18" cy="${y}" r="6.6"/>`),
    `<g mask="url(#mark)">${glyph(name)}</g>`,
    `<g transform="translate(12.5 ${y - 5.5}) scale(.458)">${glyph(badge)}</g>`,
  ].join('');
}

/** A glyph with a drop falling from its lower edge. */
export const withDrop = (name: string) =>
  `<g transform="translate(2.400 -.500) scale(.8)">${glyph(name)}</g><g transform="translate(8.900 16.800) scale(.26)">${glyph('drop')}</g>`;

/** A crossed-out glyph. */
export const crossedOut = (name: string) =>
  [
    maskWithout('cross', '<path d="M4.5 2.500l17 17" stroke="#000" stroke-width="5"/>'),
    `<g mask="url(#cross)">${glyph(name)}</g>`,
    '<path d="M3.5 3.500l17 17" stroke="currentColor" stroke-width="2" stroke-linecap="round"/>',
  ].join('');

/** A glyph under three falling drops. */
export const underShower = (name: string) =>
  [
    `<g transform="translate(2.4 5.8) scale(.8)">${glyph(name)}</g>`,
    ...[6, 12, 18].map((x, index) => {
      const y = index === 1 ? 0.6 : 2;
      return `<g transform="translate(${x - 2.4} ${y}) scale(.2)">${glyph('drop')}</g>`;
    }),
  ].join('');

/** A picture in colours on a grid of 32, from the set "fluent-emoji-flat". */
export function emblem(name: string): string {
  const body = bodyFromSet('fluent-emoji-flat', name);
  if (!body) throw new Error(`no emblem "${name}"`);
  return body;
}
