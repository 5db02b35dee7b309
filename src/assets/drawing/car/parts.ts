import { mix } from '../colours';
import type { Shape } from './bodies';
import { circle, type Pen, steps } from './pen';
import type { Flat, Point } from './space';

export const paints = { glass: '#2B3A4E', rubber: '#1F2733', dark: '#141A24', lamp: '#F4F9FF', tail: '#F2555A' };
const metal = { bright: '#E5E8EC', edge: '#D3D8DF', deep: '#5B6675' };

export const shadow = (shape: Shape): Point[] =>
  circle(48).map((turn) => {
    const soft = (value: number) => Math.sign(value) * Math.abs(value) ** 0.5;
    return [soft(Math.cos(turn)) * (shape.halfLength + 0.1), soft(Math.sin(turn)) * (shape.halfWidth + 0.1), 0];
  });

/** The rise of the lamp's edges from the car's end towards its doors. */
const lampRise = (shape: Shape, way: 1 | -1) =>
  0.55 * Math.max(0, shape.deckAt(way * (shape.halfLength - 0.35)) - shape.deckAt(way * shape.halfLength));

/** The nose (1) or the tail (-1): lamps with a dark band between them, plate, air intake. */
export function end(pen: Pen, shape: Shape, colour: string, way: 1 | -1) {
  const x = way * shape.halfLength;
  const top = shape.deckAt(x);
  const floor = shape.sill + shape.lift;
  const height = top - floor;
  /** Corners given clockwise for the nose, in the right order for the tail too. */
  const outward = (points: Point[]) => (way > 0 ? points : points.reverse());
  const plate = (half: number, low: number, high: number, slant = 0) =>
    outward([
      [x, -half + slant, low],
      [x, -half, high],
      [x, half, high],
      [x, half - slant, low],
    ]);
  const lamp = (side: number) => {
    const corners: Point[] = [
      [x, side * 0.4, top - 0.13],
      [x, side * 0.36, top - 0.055],
      shape.flank(x, top - 0.055, side),
      shape.flank(x, top - 0.15, side),
    ];
    return pen.edged(side * way > 0 ? corners : corners.reverse(), way > 0 ? paints.lamp : paints.tail);
  };
  const face = steps(18, 0, Math.PI).map((turn) => shape.body(x, turn));
  const disc = (side: number, size: number, paint: string) =>
    pen.panel(
      outward(circle(24).map((turn) => [x, side * 0.6 - size * Math.cos(turn), top - 0.19 + size * Math.sin(turn)])),
      paint,
    );
  const round = [
    pen.panel(plate(0.8, top - 0.34, top - 0.05), paints.rubber),
    ...[-0.24, -0.08, 0.08, 0.24].map((y) =>
      pen.panel(
        outward([
          [x, y - 0.03, top - 0.3],
          [x, y - 0.03, top - 0.09],
          [x, y + 0.03, top - 0.09],
          [x, y + 0.03, top - 0.3],
        ]),
        '#4B5563',
      ),
    ),
    ...[-1, 1].flatMap((side) => [disc(side, 0.125, '#C3CAD5'), disc(side, 0.1, paints.lamp)]),
  ];
  const wide = [
    pen.panel(plate(0.37, top - 0.125, top - 0.06), way > 0 ? paints.rubber : mix(paints.tail, '#0B1220', 0.25)),
    lamp(-1),
    lamp(1),
  ];
  const low = floor + height * 0.32;
  return [
    pen.panel(outward(face.reverse()), mix(colour, '#0B1220', 0.08)),
    ...(shape.hasRoundLamps && way > 0 ? round : wide),
    pen.panel(plate(0.62, floor + 0.005, floor + height * (shape.isClad ? 0.26 : 0.2), 0.06), paints.rubber),
    pen.edged(plate(0.26, low, low + 0.1), '#FFFFFF'),
  ].join('');
}

/** The parts of a flank: the lamps' ends, the doors' seams and handles, the sill. */
export function flank(pen: Pen, shape: Shape, side: number) {
  const { halfLength, deckAt, sill, axles } = shape;
  const turned = (points: Point[]) => (side > 0 ? points : points.reverse());
  /** A strip of the flank between two distances below its upper edge. */
  const strip = (from: number, to: number, low: number, high: number) => {
    const along = steps(10, from, to);
    return turned([
      ...along.map((x) => shape.flank(x, deckAt(x) - low, side)),
      ...along.reverse().map((x) => shape.flank(x, deckAt(x) - high, side)),
    ]);
  };
  /** A lamp, from the car's end to a point beside the bonnet or the boot. */
  const lamp = (way: 1 | -1, length: number, paint: string) => {
    // Of a lamp at the far corner only slivers would show.
    if (way * pen.look.eye[0] < -4) return '';
    const top = deckAt(way * halfLength);
    const rise = lampRise(shape, way);
    const along = way > 0 ? steps(8, 1, 0) : steps(8);
    const at = (part: number, z: number) => shape.flank(way * (halfLength - 0.004 - part * length), z, side);
    const lower = along.map((part) => at(part, top - 0.15 + part * (rise + 0.075)));
    const upper = along.reverse().map((part) => at(part, top - 0.055 + part * rise));
    return pen.edged(turned([...lower, ...upper]), paint);
  };
  const seam = (x: number) => {
    const heights = steps(10, sill + 0.1, deckAt(x) - 0.02);
    return pen.line(
      heights.map((z) => shape.flank(x, z, side)),
      '#0B1220',
      0.012,
      ' opacity=".28"',
    );
  };
  const [rear, front] = axles;
  const edge = [sill + 0.005, sill + (shape.isClad ? 0.15 : 0.085)].flatMap((z, index) =>
    (index ? [front, rear] : [rear, front]).map((x) => shape.flank(x, z, side)),
  );
  const doors = shape.windows.slice(-2);
  return [
    pen.fill(edge, '#0B1220', ` opacity="${shape.isClad ? 0.8 : 0.4}"`),
    shape.hasRoundLamps ? '' : lamp(1, 0.46, paints.lamp),
    lamp(-1, 0.4, paints.tail),
    ...doors.map(([from]) => seam(from - 0.04)),
    seam((doors.at(-1) as Flat)[1] - 0.06),
    ...doors.map(([from]) => pen.fill(strip(from + 0.03, from + 0.21, 0.165, 0.135), '#0B1220', ' opacity=".35"')),
  ].join('');
}

/** Lamps and the edges of bonnet and boot: from above they tell the nose from the tail. */
export function lids(pen: Pen, shape: Shape) {
  const { halfLength, screen, tail } = shape;
  const patch = (from: number, to: number, inner: number, outer: number) => [
    shape.body(from, outer),
    shape.body(to, outer),
    shape.body(to, inner),
    shape.body(from, inner),
  ];
  const lamps = [1, -1].flatMap((side) => {
    const turn = (part: number) => (side > 0 ? part : Math.PI - part);
    return [
      pen.fill(patch(halfLength - 0.3, halfLength - 0.03, turn(0.95), turn(0.35)), '#9CC6F5'),
      pen.fill(patch(-halfLength + 0.03, -halfLength + 0.2, turn(0.95), turn(0.35)), paints.tail),
    ];
  });
  const seam = (x: number, bow: number) =>
    pen.line(
      steps(12, 0.5, Math.PI - 0.5).map((turn) => shape.body(x + bow * Math.sin(turn), turn)),
      '#0B1220',
      0.02,
      ' opacity=".2"',
    );
  return [...lamps, seam(screen + 0.05, 0.1), seam(halfLength - 0.4, 0.25), seam(tail - 0.02, -0.06)].join('');
}

/** All windows, each with its corners clockwise as seen from outside. */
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

/** The light on the windows, leaning like the pillars. */
export function gleams(shape: Shape): Point[][] {
  const { roofAt, deckAt, windscreen } = shape;
  const low = deckAt(0) + 0.045;
  const [from, to] = shape.windows.at(-1) as Flat;
  const beside = (side: number, start: number, width: number) => {
    const foot = (x: number) => shape.pane(x, low, side);
    const head = (x: number) => shape.pane(x, roofAt(x) - 0.085, side);
    const points = [foot(start), foot(start + width), head(start + width - 0.2), head(start - 0.2)];
    return side > 0 ? points : points.reverse();
  };
  const [top, bottom] = windscreen;
  const across = (start: number, width: number) => [
    shape.crown(top, start + 0.12),
    shape.crown(bottom, start),
    shape.crown(bottom, start - width),
    shape.crown(top, start + 0.12 - width),
  ];
  const middle = from + (to - from) * 0.36;
  return [
    ...[1, -1].flatMap((side) => [beside(side, middle, 0.16), beside(side, middle + 0.22, 0.05)]),
    across(0.42, 0.3),
    across(0.04, 0.08),
  ];
}

export function mirror(pen: Pen, shape: Shape, colour: string, side: number) {
  const [, front] = shape.windows.at(-1) as Flat;
  const [x, y, z] = [front - 0.12, shape.halfWidth - 0.1, shape.deckAt(0) + 0.03];
  const housing = circle(24).flatMap((turn) =>
    [-0.045, 0.045].map((depth): Point => {
      const soft = (value: number) => Math.sign(value) * Math.abs(value) ** 0.6;
      return [x + 0.06 + depth, side * (y + 0.11 + 0.1 * soft(Math.cos(turn))), z + 0.06 + 0.06 * soft(Math.sin(turn))];
    }),
  );
  return pen.solid(housing, mix(colour, '#0B1220', 0.18));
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

export const rim = (shape: Shape, axle: number, side: number) => ring(shape, axle, side, 0.74, 0.03);

/** A wheel in its arch, seen from its outer side. */
export function wheel(pen: Pen, shape: Shape, axle: number, side: number) {
  const disc = (size: number, paint: string) => pen.fill(ring(shape, axle, side, size, 0.03), paint);
  const arch = ring(shape, axle, side, shape.isClad ? 1.24 : 1.14, 0.005).filter(([, , z]) => z > shape.sill);
  const spoke = (index: number) => {
    const corner = (size: number, off: number): Point => {
      const turn = ((index * 72 + 90) * Math.PI) / 180 + off;
      const reach = size * shape.wheel;
      return [axle + reach * Math.cos(turn), side * (shape.halfWidth - 0.03), shape.wheel + reach * Math.sin(turn)];
    };
    return pen.fill([corner(0.14, -0.9), corner(0.69, -0.2), corner(0.69, 0.2), corner(0.14, 0.9)], metal.bright);
  };
  return [
    pen.solid(arch, paints.dark),
    disc(1, paints.rubber),
    pen.fill(rim(shape, axle, side), metal.edge),
    disc(0.68, metal.deep),
    ...[0, 1, 2, 3, 4].map(spoke),
    disc(0.17, metal.edge),
  ].join('');
}
