import { mix } from '../colours';
import { circle, stroke } from '../svg';
import { type Body, createBody, type Stretch } from './bodies';

/** The car from the side in a few smooth curves, for animations: nose to the right, on the line y = 0. */
export function carSketch(length: number, colour: string, body: Body = 'sedan') {
  const car = createBody(body);
  const scale = length / (2 * car.halfLength);
  const point = (x: number, z: number) => `${(x * scale).toFixed(1)} ${(-z * scale).toFixed(1)}`;
  /** Path data along a curve. At both ends of each piece, height and slope are those of the curve. */
  const curveAlong = (height: (x: number) => number, from: number, to: number, pieces: number) =>
    Array.from({ length: pieces }, (_, index) => {
      const step = (to - from) / pieces;
      const [x0, x1] = [from + index * step, from + (index + 1) * step];
      const slope = (x: number) => (height(x + 0.01) - height(x - 0.01)) / 0.02;
      const controlDistance = step / 3;
      return `C${point(x0 + controlDistance, height(x0) + slope(x0) * controlDistance)} ${point(x1 - controlDistance, height(x1) - slope(x1) * controlDistance)} ${point(x1, height(x1))}`;
    }).join('');
  const { halfLength, sill, deckAt, roofAt, cabinRear, cabinFront } = car;
  const windowBottom = deckAt(0) + 0.05;
  const windowTop = (x: number) => roofAt(x) - 0.09;
  const panes = car.windows.map(([from, to]) => {
    // Where the roof slopes down to the deck there is no room for glass.
    const visibleXs = Array.from({ length: 41 }, (_, index) => from + ((to - from) * index) / 40).filter(
      (x) => windowTop(x) > windowBottom,
    );
    const [firstX = from, lastX = to] = [visibleXs[0], visibleXs.at(-1)];
    return `<path d="M${point(firstX, windowBottom)}L${point(firstX, windowTop(firstX))}${curveAlong(windowTop, firstX, lastX, 3)}L${point(lastX, windowBottom)}Z" fill="#2B3A4E"/>`;
  });
  const { wheel: wheelRadius, axles } = car;
  const [rear, front] = axles;
  const lamp = (direction: 1 | -1, lampLength: number, paint: string) => {
    const [x, z] = [direction * (halfLength - 0.01), deckAt(direction * halfLength)];
    const tip = direction * (halfLength - lampLength);
    return `<path d="M${point(x, z - 0.15)}Q${point(direction * (halfLength - lampLength * 0.4), z - 0.08)} ${point(tip, z + 0.06)}Q${point(direction * (halfLength - lampLength * 0.4), z - 0.02)} ${point(x, z - 0.055)}Z" fill="${paint}"/>`;
  };
  /** The rear edges of the two doors, which are below the last two windows. */
  const doorRears = car.windows.slice(-2).map(([from]) => from);
  const seams = [...doorRears.map((x) => x - 0.04), (car.windows.at(-1) as Stretch)[1] - 0.06];
  const spoke = (degrees: number) =>
    `<path transform="rotate(${degrees})" d="M-.1-.1L-.15-.69H.15L.1-.1Z" fill="#E5E8EC"/>`;
  return {
    body: [
      `<path d="M${point(cabinRear, 0.9)}L${point(cabinRear, roofAt(cabinRear))}${curveAlong(roofAt, cabinRear, cabinFront, 6)}L${point(cabinFront, 0.9)}Z" fill="${mix(colour, '#FFFFFF', 0.16)}"/>`,
      `<path d="M${point(-halfLength, sill + 0.12)}L${point(-halfLength, deckAt(-halfLength))}${curveAlong(deckAt, -halfLength, halfLength, 6)}L${point(halfLength, sill + 0.12)}Q${point(halfLength, sill)} ${point(halfLength - 0.14, sill)}L${point(-halfLength + 0.14, sill)}Q${point(-halfLength, sill)} ${point(-halfLength, sill + 0.12)}Z" fill="${colour}"/>`,
      ...panes,
      `<path d="M${point(rear, sill)}L${point(rear, sill + 0.09)}L${point(front, sill + 0.09)}L${point(front, sill)}Z" fill="${mix(colour, '#0B1220', 0.4)}"/>`,
      ...seams.map((x) =>
        stroke(`M${point(x, sill + 0.1)}L${point(x, deckAt(x) - 0.03)}`, mix(colour, '#0B1220', 0.25), 0.014 * scale),
      ),
      ...doorRears.map((x) =>
        stroke(
          `M${point(x + 0.06, deckAt(x) - 0.15)}L${point(x + 0.2, deckAt(x) - 0.15)}`,
          mix(colour, '#0B1220', 0.35),
          0.03 * scale,
        ),
      ),
      lamp(1, 0.46, '#F4F9FF'),
      lamp(-1, 0.4, '#F2555A'),
      ...axles.map((x) => circle(x * scale, -wheelRadius * scale, (wheelRadius + 0.05) * scale, '#141A24')),
    ].join(''),
    wheel: `<g transform="scale(${(wheelRadius * scale).toFixed(2)})">${circle(0, 0, 1, '#1F2733')}${circle(0, 0, 0.74, '#D3D8DF')}${circle(0, 0, 0.68, '#5B6675')}${[0, 72, 144, 216, 288].map(spoke).join('')}${circle(0, 0, 0.17, '#D3D8DF')}</g>`,
    axles: axles.map((x) => x * scale),
    /** How high the wheels' centres lie. */
    hub: -wheelRadius * scale,
  };
}
