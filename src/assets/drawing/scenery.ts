import { type Hue, hues, mix } from './colours';
import { circle, rect, stroke, translate } from './svg';

/** A row of houses far away. The same width always gives the same row, so that pictures do not change. */
const skyline = (width: number, ground: number, colour: string) =>
  Array.from({ length: Math.ceil(width / 26) }, (_, index) => {
    const height = 18 + ((index * 37) % 41);
    return rect(index * 26 + 2, ground - height, 22, height, colour, 2);
  }).join('');

/** Far houses and the road in front, without a sky; `ground` is the height at which the road begins. */
export const road = (width: number, height: number, ground: number, houseColour: string, night = false) =>
  [
    skyline(width, ground, houseColour),
    rect(0, ground, width, height - ground, night ? '#0B121D' : '#D5DAE2'),
    stroke(
      `M0 ${ground + (height - ground) * 0.72}h${width}`,
      night ? '#253348' : '#FFFFFF',
      2,
      'stroke-dasharray="14 12"',
    ),
  ].join('');

/** Far houses and a road under a sky. */
export function street(width: number, height: number, ground: number, hue: Hue = 'blue', night = false) {
  const [paleColour, strongColour] = hues[hue];
  const sky = night ? '#101A29' : paleColour;
  return [
    rect(0, 0, width, height, sky),
    night ? '' : circle(width * 0.82, ground * 0.28, ground * 0.1, '#FFE08A'),
    road(width, height, ground, mix(sky, strongColour, night ? 0.12 : 0.16), night),
  ].join('');
}

export const tree = (x: number, y: number, size: number) =>
  translate(
    x,
    y,
    `${rect(-2, -16, 4, 16, '#9A7350', 1)}${circle(0, -26, 13, '#3CC98A')}${circle(-8, -20, 9, '#2FB87A')}${circle(8, -20, 9, '#2FB87A')}`,
    size / 40,
  );

/** Corners of a viewfinder around a rectangle. */
export const viewfinder = (x: number, y: number, width: number, height: number, colour: string, length = 14) => {
  const [right, bottom] = [x + width, y + height];
  return stroke(
    `M${x} ${y + length}V${y}H${x + length}M${right - length} ${y}H${right}V${y + length}M${right} ${bottom - length}V${bottom}H${right - length}M${x + length} ${bottom}H${x}V${bottom - length}`,
    colour,
    2.5,
  );
};

/** A telephone with its screen, 120 by 230. */
export const phone = (screen: string) =>
  `${rect(0, 0, 120, 230, '#1F2937', 20)}${rect(5, 5, 110, 220, '#FFFFFF', 16)}<svg x="5" y="5" width="110" height="220" viewBox="0 0 110 220">${screen}</svg>${rect(46, 10, 28, 7, '#1F2937', 3.5)}`;

/** Mountains from edge to edge, with their feet far below `y`. */
export const ridge = (width: number, y: number, colour: string) => {
  const part = (share: number) => Math.round(width * share);
  return `<path d="M0 ${y}l${part(0.16)}-46 ${part(0.12)} 26 ${part(0.2)}-74 ${part(0.18)} 58 ${part(0.14)}-34 ${part(0.21)} 70v600H0z" fill="${colour}"/>`;
};
