import { mix } from '../colours';
import type { Shape } from './bodies';
import { circle, type Pen, steps } from './pen';
import type { Flat, Point } from './space';

export const paints = { glass: '#2B3A4E', rubber: '#1F2733', dark: '#141A24', lamp: '#F4F9FF', tail: '#F2555A' };
const rim = { bright: '#E5E8EC', edge: '#D3D8DF', deep: '#5B6675' };

export const shadow = (shape: Shape): Point[] =>
  circle(48).map((turn) => {
    const soft = (value: number) => Math.sign(value) * Math.abs(value) ** 0.5;
    return [soft(Math.cos(turn)) * (shape.halfLength + 0.1), soft(Math.sin(turn)) * (shape.halfWidth + 0.1), 0];
  });

/** The nose (1) or the tail (-1): grille, plate, lamps. */
export function end(pen: Pen, shape: Shape, colour: string, way: 1 | -1) {
  const x = way * shape.halfLength;
  const top = shape.deckAt(x);
  const floor = shape.sill + shape.lift;
  const height = top - floor;
  const outward = (points: Point[]) => (way > 0 ? points : points.reverse());
  const plate = (half: number, low: number, high: number) =>
    outward([
      [x, -half, low],
      [x, -half, high],
      [x, half, high],
      [x, half, low],
    ]);
  const lamp = (side: number) => {
    const corners: Point[] = [
      [x, side * 0.36, top - 0.14],
      [x, side * 0.36, top - 0.07],
      shape.flank(x, top - 0.05, side),
      shape.flank(x, top - 0.14, side),
    ];
    return pen.panel(side * way > 0 ? corners : corners.reverse(), way > 0 ? paints.lamp : paints.tail);
  };
  const face = steps(18, 0, Math.PI).map((turn) => shape.body(x, turn));
  return [
    pen.panel(outward(face.reverse()), mix(colour, '#0B1220', 0.1)),
    lamp(-1),
    lamp(1),
    pen.panel(plate(0.5, floor + height * 0.04, floor + height * 0.3), paints.rubber),
    pen.panel(plate(0.27, floor + height * 0.4, floor + height * 0.4 + 0.12), '#FFFFFF'),
  ].join('');
}

/** What is seen of a flank: the lamps' wrapped ends, the handles, the sill. */
export function flank(pen: Pen, shape: Shape, side: number) {
  const { halfLength, deckAt, sill, axles } = shape;
  /** A strip of the flank between two distances below its upper edge. */
  const strip = (from: number, to: number, low: number, high: number) => {
    const along = steps(10, from, to);
    const points = [
      ...along.map((x) => shape.flank(x, deckAt(x) - low, side)),
      ...along.reverse().map((x) => shape.flank(x, deckAt(x) - high, side)),
    ];
    return side > 0 ? points : points.reverse();
  };
  const [rear, front] = axles;
  const edge = [sill + 0.01, sill + 0.09].flatMap((z, index) =>
    (index ? [front, rear] : [rear, front]).map((x) => shape.flank(x, z, side)),
  );
  return [
    pen.fill(edge, '#0B1220', ' opacity=".35"'),
    pen.panel(strip(halfLength - 0.42, halfLength - 0.005, 0.14, 0.05), paints.lamp),
    pen.panel(strip(-halfLength + 0.005, -halfLength + 0.34, 0.17, 0.07), paints.tail),
    ...shape.windows
      .slice(-2)
      .map(([from]) => pen.fill(strip(from + 0.06, from + 0.26, 0.15, 0.115), '#0B1220', ' opacity=".35"')),
  ].join('');
}

/** All panes, each with its corners clockwise as seen from outside. */
export function panes(shape: Shape): Point[][] {
  const { roofAt, deckAt, windscreen, rearWindow } = shape;
  const low = deckAt(0) + 0.045;
  const beside = (side: number) =>
    shape.windows.map(([from, to]) => {
      const along = steps(16, from, to).filter((x) => roofAt(x) - 0.085 > low);
      const points = [
        ...along.map((x) => shape.pane(x, low, side)),
        ...along.reverse().map((x) => shape.pane(x, roofAt(x) - 0.085, side)),
      ];
      return side > 0 ? points : points.reverse();
    });
  const across = ([from, to]: Flat) => {
    const along = steps(12, from, to);
    return [...along.map((x) => shape.crown(x, 0.9)), ...along.reverse().map((x) => shape.crown(x, -0.9))];
  };
  return [...beside(1), ...beside(-1), across(windscreen), across(rearWindow)];
}

export function mirror(pen: Pen, shape: Shape, colour: string, side: number) {
  const [, front] = shape.windows.at(-1) as Flat;
  const [x, y, z] = [front - 0.12, shape.halfWidth - 0.1, shape.deckAt(0) + 0.03];
  const corners = [x, x + 0.13].flatMap((along) =>
    [y, y + 0.2].flatMap((out) => [z, z + 0.11].map((up): Point => [along, side * out, up])),
  );
  return pen.solid(corners, mix(colour, '#0B1220', 0.18));
}

/** A circle around an axle, `size` times the wheel's own, `inset` metres inside the car's side. */
const ring = (shape: Shape, axle: number, side: number, size: number, inset = 0.01): Point[] =>
  circle().map((turn) => [
    axle + size * shape.wheel * Math.cos(turn),
    side * (shape.halfWidth - inset),
    shape.wheel * (1 + size * Math.sin(turn)),
  ]);

export const tyre = (shape: Shape, axle: number, side: number) => [
  ...ring(shape, axle, side, 1),
  ...ring(shape, axle, side, 1, 0.23),
];

/** A wheel in its arch, seen from its outer side. */
export function wheel(pen: Pen, shape: Shape, axle: number, side: number) {
  const disc = (size: number, paint: string) => pen.fill(ring(shape, axle, side, size), paint);
  const arch = ring(shape, axle, side, 1.2).filter(([, , z]) => z > shape.sill);
  const spoke = (index: number) => {
    const corner = (size: number, off: number): Point => {
      const turn = ((index * 72 + 90) * Math.PI) / 180 + off;
      const reach = size * shape.wheel;
      return [axle + reach * Math.cos(turn), side * (shape.halfWidth - 0.01), shape.wheel + reach * Math.sin(turn)];
    };
    return pen.fill([corner(0.13, -0.9), corner(0.62, -0.2), corner(0.62, 0.2), corner(0.13, 0.9)], rim.bright);
  };
  return [
    pen.solid(arch, paints.dark),
    pen.solid(tyre(shape, axle, side), paints.rubber),
    disc(0.7, rim.edge),
    disc(0.62, rim.deep),
    ...[0, 1, 2, 3, 4].map(spoke),
    disc(0.16, rim.edge),
  ].join('');
}
