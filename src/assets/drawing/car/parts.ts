import { mix } from '../colours';
import type { BodyShape, Stretch } from './bodies';
import { circleAngles, linspace, type Pen } from './pen';
import type { Point3D } from './space';

export const colours = { glass: '#2B3A4E', rubber: '#1F2733', dark: '#141A24', lamp: '#F4F9FF', tail: '#F2555A' };
const metalColours = { bright: '#E5E8EC', edge: '#D3D8DF', deep: '#5B6675' };

/**
 * For the sines and cosines of a circle: turns the circle into a square with round corners. The exponent says how round:
 * 1 is the circle, 0 the square.
 */
const squared = (value: number, exponent: number) => Math.sign(value) * Math.abs(value) ** exponent;

/** The outline of the car's shadow on the ground. */
export const shadow = (shape: BodyShape): Point3D[] =>
  circleAngles(48).map((angle) => [
    squared(Math.cos(angle), 0.5) * (shape.halfLength + 0.1),
    squared(Math.sin(angle), 0.5) * (shape.halfWidth + 0.1),
    0,
  ]);

/** The rise of the lamp's edges from the car's end towards its doors. */
const lampRise = (shape: BodyShape, direction: 1 | -1) =>
  0.55 * Math.max(0, shape.deckAt(direction * (shape.halfLength - 0.35)) - shape.deckAt(direction * shape.halfLength));

/** The nose (1) or the tail (-1): lamps with a dark band between them, plate, air intake. */
export function noseOrTail(pen: Pen, shape: BodyShape, colour: string, direction: 1 | -1) {
  const x = direction * shape.halfLength;
  const top = shape.deckAt(x);
  const floor = shape.sill + shape.lift;
  const height = top - floor;
  /** Turns corners that run clockwise on the nose into the right order for the tail. */
  const facingOutward = (points: Point3D[]) => (direction > 0 ? points : points.reverse());
  /** In the middle, between two heights. `slant`: how far the lower corners are moved inwards. */
  const trapezoid = (halfWidth: number, lower: number, upper: number, slant = 0) =>
    facingOutward([
      [x, -halfWidth + slant, lower],
      [x, -halfWidth, upper],
      [x, halfWidth, upper],
      [x, halfWidth - slant, lower],
    ]);
  const lamp = (side: number) => {
    const corners: Point3D[] = [
      [x, side * 0.4, top - 0.13],
      [x, side * 0.36, top - 0.055],
      shape.flank(x, top - 0.055, side),
      shape.flank(x, top - 0.15, side),
    ];
    return pen.panelWithEdge(
      side * direction > 0 ? corners : corners.reverse(),
      direction > 0 ? colours.lamp : colours.tail,
    );
  };
  const face = linspace(18, 0, Math.PI).map((angle) => shape.body(x, angle));
  const disc = (side: number, size: number, paint: string) =>
    pen.panel(
      facingOutward(
        circleAngles(24).map((angle) => [x, side * 0.6 - size * Math.cos(angle), top - 0.19 + size * Math.sin(angle)]),
      ),
      paint,
    );
  const roundLamps = [
    pen.panel(trapezoid(0.8, top - 0.34, top - 0.05), colours.rubber),
    ...[-0.24, -0.08, 0.08, 0.24].map((y) =>
      pen.panel(
        facingOutward([
          [x, y - 0.03, top - 0.3],
          [x, y - 0.03, top - 0.09],
          [x, y + 0.03, top - 0.09],
          [x, y + 0.03, top - 0.3],
        ]),
        '#4B5563',
      ),
    ),
    ...[-1, 1].flatMap((side) => [disc(side, 0.125, '#C3CAD5'), disc(side, 0.1, colours.lamp)]),
  ];
  const flatLamps = [
    pen.panel(
      trapezoid(0.37, top - 0.125, top - 0.06),
      direction > 0 ? colours.rubber : mix(colours.tail, '#0B1220', 0.25),
    ),
    lamp(-1),
    lamp(1),
  ];
  const airIntake = trapezoid(0.62, floor + 0.005, floor + height * (shape.isClad ? 0.26 : 0.2), 0.06);
  const plateBottom = floor + height * 0.32;
  const numberPlate = trapezoid(0.26, plateBottom, plateBottom + 0.1);
  return [
    pen.panel(facingOutward(face.reverse()), mix(colour, '#0B1220', 0.08)),
    ...(shape.hasRoundLamps && direction > 0 ? roundLamps : flatLamps),
    pen.panel(airIntake, colours.rubber),
    pen.panelWithEdge(numberPlate, '#FFFFFF'),
  ].join('');
}

/** What the car's side shows: the ends of the lamps, the doors' seams and handles, the sill. */
export function sideDetails(pen: Pen, shape: BodyShape, side: number) {
  const { halfLength, deckAt, sill, axles } = shape;
  /** Keeps the corners clockwise, as seen from outside. */
  const facingOutward = (points: Point3D[]) => (side > 0 ? points : points.reverse());
  /** A lamp, from the car's end to a point beside the bonnet or the boot. */
  const lamp = (direction: 1 | -1, length: number, paint: string) => {
    // Only slivers of a lamp at the far corner would show.
    if (direction * pen.camera.eye[0] < -4) return '';
    const top = deckAt(direction * halfLength);
    const rise = lampRise(shape, direction);
    const xs = direction > 0 ? linspace(8, 1, 0) : linspace(8);
    const at = (share: number, z: number) => shape.flank(direction * (halfLength - 0.004 - share * length), z, side);
    const lower = xs.map((share) => at(share, top - 0.15 + share * (rise + 0.075)));
    const upper = xs.reverse().map((share) => at(share, top - 0.055 + share * rise));
    return pen.panelWithEdge(facingOutward([...lower, ...upper]), paint);
  };
  const seam = (x: number) => {
    const heights = linspace(10, sill + 0.1, deckAt(x) - 0.02);
    return pen.line(
      heights.map((z) => shape.flank(x, z, side)),
      '#0B1220',
      0.012,
      ' opacity=".28"',
    );
  };
  /** Below the rear end of the door's window. */
  const doorHandle = ([windowRear]: Stretch) => {
    const xs = linspace(10, windowRear + 0.03, windowRear + 0.21);
    const lowerEdge = xs.map((x) => shape.flank(x, deckAt(x) - 0.165, side));
    const upperEdge = xs.map((x) => shape.flank(x, deckAt(x) - 0.135, side));
    return pen.fill([...lowerEdge, ...upperEdge.reverse()], '#0B1220', ' opacity=".35"');
  };
  const [rear, front] = axles;
  const sillTop = sill + (shape.isClad ? 0.15 : 0.085);
  const darkSill = [
    shape.flank(rear, sill + 0.005, side),
    shape.flank(front, sill + 0.005, side),
    shape.flank(front, sillTop, side),
    shape.flank(rear, sillTop, side),
  ];
  const doorWindows = shape.windows.slice(-2);
  return [
    pen.fill(darkSill, '#0B1220', ` opacity="${shape.isClad ? 0.8 : 0.4}"`),
    shape.hasRoundLamps ? '' : lamp(1, 0.46, colours.lamp),
    lamp(-1, 0.4, colours.tail),
    ...doorWindows.map(([windowRear]) => seam(windowRear - 0.04)),
    seam((doorWindows.at(-1) as Stretch)[1] - 0.06),
    ...doorWindows.map(doorHandle),
  ].join('');
}

/** Lamps and the edges of bonnet and boot, which tell the nose from the tail when the car is seen from above. */
export function detailsFromAbove(pen: Pen, shape: BodyShape) {
  const { halfLength, cabinFront, cabinRear } = shape;
  const patch = (from: number, to: number, inner: number, outer: number) => [
    shape.body(from, outer),
    shape.body(to, outer),
    shape.body(to, inner),
    shape.body(from, inner),
  ];
  const lamps = [1, -1].flatMap((side) => {
    const onSide = (angle: number) => (side > 0 ? angle : Math.PI - angle);
    return [
      pen.fill(patch(halfLength - 0.3, halfLength - 0.03, onSide(0.95), onSide(0.35)), '#9CC6F5'),
      pen.fill(patch(-halfLength + 0.03, -halfLength + 0.2, onSide(0.95), onSide(0.35)), colours.tail),
    ];
  });
  const seam = (x: number, bow: number) =>
    pen.line(
      linspace(12, 0.5, Math.PI - 0.5).map((angle) => shape.body(x + bow * Math.sin(angle), angle)),
      '#0B1220',
      0.02,
      ' opacity=".2"',
    );
  return [...lamps, seam(cabinFront + 0.05, 0.1), seam(halfLength - 0.4, 0.25), seam(cabinRear - 0.02, -0.06)].join('');
}

/** All windows, each with its corners clockwise as seen from outside. */
export function panes(shape: BodyShape): Point3D[][] {
  const { roofAt, deckAt, windscreen, rearWindow } = shape;
  const bottom = deckAt(0) + 0.045;
  const besideCar = (side: number) =>
    shape.windows.map(([from, to]) => {
      const xs = linspace(16, from, to).filter((x) => roofAt(x) - 0.085 > bottom);
      const points = [
        ...xs.map((x) => shape.pane(x, bottom, side)),
        ...xs.reverse().map((x) => shape.pane(x, roofAt(x) - 0.085, side)),
      ];
      return side > 0 ? points : points.reverse();
    });
  const acrossCar = ([from, to]: Stretch) => {
    const xs = linspace(12, from, to);
    return [...xs.map((x) => shape.crown(x, 0.9)), ...xs.reverse().map((x) => shape.crown(x, -0.9))];
  };
  return [...besideCar(1), ...besideCar(-1), acrossCar(windscreen), acrossCar(rearWindow)];
}

/** The light on the windows, leaning like the pillars. */
export function reflections(shape: BodyShape): Point3D[][] {
  const { roofAt, deckAt, windscreen } = shape;
  const windowBottom = deckAt(0) + 0.045;
  const [from, to] = shape.windows.at(-1) as Stretch;
  const besideCar = (side: number, start: number, width: number) => {
    const foot = (x: number) => shape.pane(x, windowBottom, side);
    const head = (x: number) => shape.pane(x, roofAt(x) - 0.085, side);
    const points = [foot(start), foot(start + width), head(start + width - 0.2), head(start - 0.2)];
    return side > 0 ? points : points.reverse();
  };
  const [upperX, lowerX] = windscreen;
  const acrossCar = (start: number, width: number) => [
    shape.crown(upperX, start + 0.12),
    shape.crown(lowerX, start),
    shape.crown(lowerX, start - width),
    shape.crown(upperX, start + 0.12 - width),
  ];
  const middle = from + (to - from) * 0.36;
  return [
    ...[1, -1].flatMap((side) => [besideCar(side, middle, 0.16), besideCar(side, middle + 0.22, 0.05)]),
    acrossCar(0.42, 0.3),
    acrossCar(0.04, 0.08),
  ];
}

export function mirror(pen: Pen, shape: BodyShape, colour: string, side: number) {
  const [, front] = shape.windows.at(-1) as Stretch;
  const [x, y, z] = [front - 0.12, shape.halfWidth - 0.1, shape.deckAt(0) + 0.03];
  const housing = circleAngles(24).flatMap((angle) =>
    [-0.045, 0.045].map(
      (depth): Point3D => [
        x + 0.06 + depth,
        side * (y + 0.11 + 0.1 * squared(Math.cos(angle), 0.6)),
        z + 0.06 + 0.06 * squared(Math.sin(angle), 0.6),
      ],
    ),
  );
  return pen.silhouette(housing, mix(colour, '#0B1220', 0.18));
}

/** A circle around an axle, `size` times the wheel's own, `inset` metres inside the car's side. */
const ring = (shape: BodyShape, axle: number, side: number, size: number, inset = 0.01): Point3D[] =>
  circleAngles().map((angle) => [
    axle + size * shape.wheel * Math.cos(angle),
    side * (shape.halfWidth - inset),
    shape.wheel * (1 + size * Math.sin(angle)),
  ]);

/** The outer and the inner edge of a tyre: the outline around both is the tyre's. */
export const tyre = (shape: BodyShape, axle: number, side: number) => [
  ...ring(shape, axle, side, 1),
  ...ring(shape, axle, side, 1, 0.23),
];

export const rim = (shape: BodyShape, axle: number, side: number) => ring(shape, axle, side, 0.74, 0.03);

/** A wheel in its arch, seen from its outer side. */
export function wheel(pen: Pen, shape: BodyShape, axle: number, side: number) {
  const disc = (size: number, paint: string) => pen.fill(ring(shape, axle, side, size, 0.03), paint);
  const arch = ring(shape, axle, side, shape.isClad ? 1.24 : 1.14, 0.005).filter(([, , z]) => z > shape.sill);
  const spoke = (index: number) => {
    const corner = (size: number, angleOffset: number): Point3D => {
      const angle = ((index * 72 + 90) * Math.PI) / 180 + angleOffset;
      const radius = size * shape.wheel;
      return [axle + radius * Math.cos(angle), side * (shape.halfWidth - 0.03), shape.wheel + radius * Math.sin(angle)];
    };
    return pen.fill(
      [corner(0.14, -0.9), corner(0.69, -0.2), corner(0.69, 0.2), corner(0.14, 0.9)],
      metalColours.bright,
    );
  };
  return [
    pen.silhouette(arch, colours.dark),
    disc(1, colours.rubber),
    pen.fill(rim(shape, axle, side), metalColours.edge),
    disc(0.68, metalColours.deep),
    ...[0, 1, 2, 3, 4].map(spoke),
    disc(0.17, metalColours.edge),
  ].join('');
}
