import { mix } from '../colours';
import { spot, stroke } from '../svg';
import { type Body, shapeOf } from './bodies';
import type { Flat } from './space';

/** The car from the side in a few smooth curves, for animations: nose to the right, on the line y = 0. */
export function carSketch(length: number, colour: string, body: Body = 'sedan') {
  const car = shapeOf(body);
  const scale = length / (2 * car.halfLength);
  const put = (x: number, z: number) => `${(x * scale).toFixed(1)} ${(-z * scale).toFixed(1)}`;
  /** Follows a curve with a few exact cubic pieces. */
  const along = (height: (x: number) => number, from: number, to: number, pieces: number) =>
    Array.from({ length: pieces }, (_, index) => {
      const step = (to - from) / pieces;
      const [x0, x1] = [from + index * step, from + (index + 1) * step];
      const slope = (x: number) => (height(x + 0.01) - height(x - 0.01)) / 0.02;
      const third = step / 3;
      return `C${put(x0 + third, height(x0) + slope(x0) * third)} ${put(x1 - third, height(x1) - slope(x1) * third)} ${put(x1, height(x1))}`;
    }).join('');
  const { halfLength: end, sill, deckAt, roofAt, tail, screen } = car;
  const low = deckAt(0) + 0.05;
  const top = (x: number) => roofAt(x) - 0.09;
  const panes = car.windows.map(([from, to]) => {
    const inside = Array.from({ length: 41 }, (_, index) => from + ((to - from) * index) / 40).filter(
      (x) => top(x) > low,
    );
    const [first = from, last = to] = [inside[0], inside.at(-1)];
    return `<path d="M${put(first, low)}L${put(first, top(first))}${along(top, first, last, 3)}L${put(last, low)}Z" fill="#2B3A4E"/>`;
  });
  const { wheel, axles } = car;
  const [rear, front] = axles;
  const lamp = (way: 1 | -1, reach: number, paint: string) => {
    const [x, z] = [way * (end - 0.01), deckAt(way * end)];
    const tip = way * (end - reach);
    return `<path d="M${put(x, z - 0.15)}Q${put(way * (end - reach * 0.4), z - 0.08)} ${put(tip, z + 0.06)}Q${put(way * (end - reach * 0.4), z - 0.02)} ${put(x, z - 0.055)}Z" fill="${paint}"/>`;
  };
  const doors = car.windows.slice(-2).map(([from]) => from);
  const seams = [...doors.map((x) => x - 0.04), (car.windows.at(-1) as Flat)[1] - 0.06];
  const spoke = (turn: number) => `<path transform="rotate(${turn})" d="M-.1-.1L-.15-.69H.15L.1-.1Z" fill="#E5E8EC"/>`;
  return {
    body: [
      `<path d="M${put(tail, 0.9)}L${put(tail, roofAt(tail))}${along(roofAt, tail, screen, 6)}L${put(screen, 0.9)}Z" fill="${mix(colour, '#FFFFFF', 0.16)}"/>`,
      `<path d="M${put(-end, sill + 0.12)}L${put(-end, deckAt(-end))}${along(deckAt, -end, end, 6)}L${put(end, sill + 0.12)}Q${put(end, sill)} ${put(end - 0.14, sill)}L${put(-end + 0.14, sill)}Q${put(-end, sill)} ${put(-end, sill + 0.12)}Z" fill="${colour}"/>`,
      ...panes,
      `<path d="M${put(rear, sill)}L${put(rear, sill + 0.09)}L${put(front, sill + 0.09)}L${put(front, sill)}Z" fill="${mix(colour, '#0B1220', 0.4)}"/>`,
      ...seams.map((x) =>
        stroke(`M${put(x, sill + 0.1)}L${put(x, deckAt(x) - 0.03)}`, mix(colour, '#0B1220', 0.25), 0.014 * scale),
      ),
      ...doors.map((x) =>
        stroke(
          `M${put(x + 0.06, deckAt(x) - 0.15)}L${put(x + 0.2, deckAt(x) - 0.15)}`,
          mix(colour, '#0B1220', 0.35),
          0.03 * scale,
        ),
      ),
      lamp(1, 0.46, '#F4F9FF'),
      lamp(-1, 0.4, '#F2555A'),
      ...axles.map((x) => spot(x * scale, -wheel * scale, (wheel + 0.05) * scale, '#141A24')),
    ].join(''),
    wheel: `<g transform="scale(${(wheel * scale).toFixed(2)})">${spot(0, 0, 1, '#1F2733')}${spot(0, 0, 0.74, '#D3D8DF')}${spot(0, 0, 0.68, '#5B6675')}${[0, 72, 144, 216, 288].map(spoke).join('')}${spot(0, 0, 0.17, '#D3D8DF')}</g>`,
    axles: axles.map((x) => x * scale),
    hub: -wheel * scale,
  };
}
