import { type Body, type Shape, shapeOf } from './carBodies';
import { mix } from './colours';
import { around, cross, dot, type Flat, type Look, lookFrom, middle, minus, type Point, unit } from './space';

type Car = {
  /** Pixels from bumper to bumper when seen from the side. */
  length: number;
  colour?: string;
  body?: Body;
  /** Degrees off the nose: 90 shows the side with the nose to the left, -90 with the nose to the right. */
  angle?: number;
  /** Degrees from which the car is seen from above; 90 shows the roof with the nose up at the angle 180. */
  rise?: number;
  /** Paints part of the body in another colour. */
  mark?: { colour: string; covers: (x: number, y: number) => boolean };
  shadow?: boolean;
};

const GLASS = '#2B3A4E';
const RUBBER = '#1F2733';

const steps = (count: number, from = 0, to = 1) =>
  Array.from({ length: count + 1 }, (_, index) => from + ((to - from) * index) / count);

const line = (points: readonly Flat[]) => `M${points.map(([x, y]) => `${x.toFixed(1)} ${y.toFixed(1)}`).join('L')}z`;

/** A car around the point 0,0 on the ground under its middle. */
export function car({ length, colour = '#00BF6F', body = 'sedan', angle = -90, rise = 4, mark, shadow = true }: Car) {
  const shape = shapeOf(body);
  const look = lookFrom(angle, rise, length / (2 * shape.halfLength));
  const near = Math.sin((angle * Math.PI) / 180) >= 0 ? 1 : -1;
  const seesFlank = Math.abs(look.eye[1]) > shape.halfWidth;
  const fill = (points: readonly Point[], paint: string, more = '') =>
    `<path d="${line(points.map(look.flat))}" fill="${paint}"${more}/>`;
  /** Drawn only where its outer side is seen; corners run clockwise as seen from outside. */
  const panel = (points: readonly Point[], paint: string, more = '') =>
    look.faces(points) ? fill(points, paint, more) : '';

  const wheels = (side: number) => shape.axles.map((axle) => wheel(shape, look, axle, side)).join('');
  const paint = ([x, y]: Point) => (mark?.covers(x, y) ? mark.colour : colour);
  return [
    shadow ? fill(shade(shape), '#0B1220', ' opacity=".14"') : '',
    wheels(-near),
    seesFlank ? '' : wheels(near),
    skin(shape.body, -shape.halfLength, shape.halfLength, paint, look),
    ends(shape, colour, panel),
    seesFlank ? trim(shape, near, fill, panel) + wheels(near) : '',
    skin(shape.cabin, shape.tail, shape.screen, paint, look),
    glass(shape, panel),
    ...(seesFlank ? [near] : [1, -1]).map((side) => mirror(shape, look, side, colour)),
  ].join('');
}

/** The same car as white lines on nothing, as a camera's guide. */
export function outline({ length, body = 'sedan', angle = -90, rise = 4 }: Car) {
  const shape = shapeOf(body);
  const look = lookFrom(angle, rise, length / (2 * shape.halfLength));
  const round = (at: (x: number, turn: number) => Point, from: number, to: number) =>
    line(around(steps(30, from, to).flatMap((x) => steps(14, 0, Math.PI).map((turn) => look.flat(at(x, turn))))));
  const tyres = [1, -1].flatMap((side) =>
    shape.axles.map((axle) => {
      const ring = steps(30, 0, 2 * Math.PI).flatMap((turn) =>
        [0, 0.2].map(
          (depth): Point => [
            axle + shape.wheel * Math.cos(turn),
            side * (shape.halfWidth - depth),
            shape.wheel * (1 + Math.sin(turn)),
          ],
        ),
      );
      return { path: line(around(ring.map(look.flat))), near: side * look.eye[1] > shape.halfWidth };
    }),
  );
  const solid = [
    round(shape.body, -shape.halfLength, shape.halfLength),
    round(shape.cabin, shape.tail, shape.screen),
    ...tyres.map(({ path }) => path),
  ].join('');
  const panes = glass(shape, (points) => (look.faces(points) ? line(points.map(look.flat)) : ''));
  const inner =
    panes +
    tyres
      .filter(({ near }) => near)
      .map(({ path }) => path)
      .join('');
  return [
    `<mask id="inside"><rect x="-600" y="-600" width="1200" height="1200" fill="#fff"/><path d="${solid}"/></mask>`,
    `<path d="${solid}" fill="none" stroke="#fff" stroke-width="6" stroke-linejoin="round" mask="url(#inside)"/>`,
    `<path d="${inner}" fill="none" stroke="#fff" stroke-width="1.6" opacity=".8"/>`,
  ].join('');
}

const shade = (shape: Shape): Point[] =>
  steps(48).map((part) => {
    const turn = part * 2 * Math.PI;
    const soft = (value: number) => Math.sign(value) * Math.abs(value) ** 0.5;
    return [soft(Math.cos(turn)) * (shape.halfLength + 0.1), soft(Math.sin(turn)) * (shape.halfWidth + 0.1), 0];
  });

/** The painted skin as small facets, the farthest first, each lit from above. */
function skin(
  at: (x: number, turn: number) => Point,
  from: number,
  to: number,
  paint: (at: Point) => string,
  look: Look,
) {
  const rings = steps(38).map((part) => {
    const x = (from + to) / 2 - (Math.cos(part * Math.PI) * (to - from)) / 2;
    return steps(14, 0, Math.PI).map((turn) => at(x, turn));
  });
  const facets: { depth: number; path: string; paint: string }[] = [];
  for (const [index, ring] of rings.slice(1).entries()) {
    const before = rings[index] as Point[];
    for (const [place, corner] of ring.slice(1).entries()) {
      const corners = [before[place], ring[place], corner, before[place + 1]] as [Point, Point, Point, Point];
      if (!look.faces(corners)) continue;
      const centre = middle(corners);
      const outward = unit(cross(minus(corners[3], corners[1]), minus(corners[2], corners[0])));
      const light = dot(outward, unit([0.25, 0.3 * Math.sign(look.eye[1]), 1]));
      facets.push({ depth: look.depth(centre), path: line(corners.map(look.flat)), paint: lit(paint(centre), light) });
    }
  }
  return facets
    .sort((a, b) => b.depth - a.depth)
    .map(({ path, paint }) => `<path d="${path}" fill="${paint}" stroke="${paint}" stroke-width="1"/>`)
    .join('');
}

/** Few steps of light keep the look flat and the pictures small. */
const lit = (colour: string, light: number) => {
  const step = Math.round((light - 0.42) * 14) / 14;
  return step > 0 ? mix(colour, '#FFFFFF', step * 0.6) : mix(colour, '#0B1220', -step * 0.5);
};

type Draw = (points: readonly Point[], paint: string, more?: string) => string;

/** Nose and tail: plate, grille, lamps. */
function ends(shape: Shape, colour: string, panel: Draw) {
  return [1, -1]
    .map((end) => {
      const x = end * shape.halfLength;
      const face = steps(18, 0, Math.PI).map((turn) => shape.body(x, turn));
      const top = shape.deckAt(x);
      const floor = shape.sill + shape.lift;
      const box = (from: number, to: number, low: number, high: number): Point[] => {
        const corners: Point[] = [
          [x, from, low],
          [x, from, high],
          [x, to, high],
          [x, to, low],
        ];
        return end > 0 ? corners : corners.reverse();
      };
      const height = top - floor;
      const lamp = (side: number) => {
        const corners: Point[] = [
          [x, side * 0.36, top - 0.14],
          [x, side * 0.36, top - 0.07],
          shape.flank(x, top - 0.05, side),
          shape.flank(x, top - 0.14, side),
        ];
        return panel(side * end > 0 ? corners : corners.reverse(), end > 0 ? '#F4F9FF' : '#F2555A');
      };
      return [
        panel(end > 0 ? face.reverse() : face, mix(colour, '#0B1220', 0.1)),
        lamp(-1),
        lamp(1),
        panel(box(-0.5, 0.5, floor + height * 0.04, floor + height * 0.3), RUBBER),
        panel(box(-0.27, 0.27, floor + height * 0.4, floor + height * 0.4 + 0.12), '#FFFFFF'),
      ].join('');
    })
    .join('');
}

/** Lamps around the corners, the line along the doors, handles. */
function trim(shape: Shape, near: number, fill: Draw, panel: Draw) {
  const facing = (points: Point[]) => (near > 0 ? points : points.reverse());
  const band = (from: number, to: number, low: (x: number) => number, high: (x: number) => number) => {
    const along = steps(10, from, to);
    return facing([
      ...along.map((x) => shape.flank(x, low(x), near)),
      ...along.reverse().map((x) => shape.flank(x, high(x), near)),
    ]);
  };
  const { halfLength, deckAt, sill } = shape;
  const handles = shape.windows.slice(-2).map(([from]) => {
    const z = deckAt(0) - 0.15;
    return fill(
      band(
        from + 0.06,
        from + 0.26,
        () => z,
        () => z + 0.035,
      ),
      '#0B1220',
      ' opacity=".35"',
    );
  });
  return [
    fill(
      band(
        shape.axles[0],
        shape.axles[1],
        () => sill + 0.01,
        () => sill + 0.09,
      ),
      '#0B1220',
      ' opacity=".35"',
    ),
    panel(
      band(
        halfLength - 0.42,
        halfLength - 0.005,
        (x) => deckAt(x) - 0.14,
        (x) => deckAt(x) - 0.05,
      ),
      '#F4F9FF',
    ),
    panel(
      band(
        -halfLength + 0.005,
        -halfLength + 0.34,
        (x) => deckAt(x) - 0.17,
        (x) => deckAt(x) - 0.07,
      ),
      '#F2555A',
    ),
    ...handles,
  ].join('');
}

function glass(shape: Shape, panel: Draw) {
  const { roofAt, deckAt, windscreen, rearWindow } = shape;
  const side = (near: number) =>
    shape.windows.map(([from, to]) => {
      const low = deckAt(0) + 0.045;
      const along = steps(16, from, to).filter((x) => roofAt(x) - 0.085 > low);
      const points = [
        ...along.map((x) => shape.pane(x, low, near)),
        ...along.reverse().map((x) => shape.pane(x, roofAt(x) - 0.085, near)),
      ];
      return panel(near > 0 ? points : points.reverse(), GLASS);
    });
  const across = ([from, to]: Flat) => {
    const along = steps(12, from, to);
    return panel(
      [...along.map((x) => shape.crown(x, 0.9)), ...along.reverse().map((x) => shape.crown(x, -0.9))],
      GLASS,
    );
  };
  return [...side(1), ...side(-1), across(windscreen), across(rearWindow)].join('');
}

function mirror(shape: Shape, look: Look, side: number, colour: string) {
  const [, front] = shape.windows.at(-1) as Flat;
  const z = shape.deckAt(0) + 0.03;
  const corners = [0, 0.13].flatMap((along) =>
    [0, 0.2].flatMap((out) =>
      [0, 0.11].map((up): Point => [front - 0.12 + along, side * (shape.halfWidth - 0.1 + out), z + up]),
    ),
  );
  return `<path d="${line(around(corners.map(look.flat)))}" fill="${mix(colour, '#0B1220', 0.18)}"/>`;
}

function wheel(shape: Shape, look: Look, axle: number, side: number) {
  const radius = shape.wheel;
  const ring = (size: number, y: number, part = 1): Point[] =>
    steps(36, 0, 2 * Math.PI * part).map((turn) => [
      axle + size * Math.cos(turn),
      side * y,
      radius + size * Math.sin(turn),
    ]);
  const draw = (points: readonly Flat[], paint: string) => `<path d="${line(points)}" fill="${paint}"/>`;
  const outer = shape.halfWidth - 0.01;
  const tyre = draw(around([...ring(radius, outer), ...ring(radius, outer - 0.22)].map(look.flat)), RUBBER);
  if (side * look.eye[1] < shape.halfWidth) return tyre;
  const arch = ring(radius + 0.07, outer - 0.01, 0.5);
  const well: Point[] = [
    ...arch,
    [axle - radius - 0.07, side * outer, shape.sill],
    [axle + radius + 0.07, side * outer, shape.sill],
  ];
  const spokes = steps(4, 0, 4).map((index) => {
    const turn = ((index * 72 + 90) * Math.PI) / 180;
    const at = (size: number, off: number): Point => [
      axle + size * Math.cos(turn + off),
      side * outer,
      radius + size * Math.sin(turn + off),
    ];
    const points = [at(0.13, -0.9), at(0.62, -0.2), at(0.62, 0.2), at(0.13, 0.9)].map(
      ([x, y, z]): Point => [axle + (x - axle) * radius, y, radius + (z - radius) * radius],
    );
    return draw(points.map(look.flat), '#E5E8EC');
  });
  return [
    draw(well.map(look.flat), '#141A24'),
    tyre,
    draw(ring(radius * 0.7, outer).map(look.flat), '#D3D8DF'),
    draw(ring(radius * 0.62, outer).map(look.flat), '#5B6675'),
    ...spokes,
    draw(ring(radius * 0.16, outer).map(look.flat), '#D3D8DF'),
  ].join('');
}
