import { tone } from '../colours';
import { at } from '../svg';
import { type Body, shapeOf } from './bodies';
import { end, flank, gleams, lids, mirror, paints, panes, rim, shadow as shadowOf, tyre, wheel } from './parts';
import { line, penFor, steps } from './pen';
import { skin } from './skin';
import { around, lookFrom, type Point } from './space';

type View = {
  /** Pixels from bumper to bumper, seen from the side. */
  length: number;
  body?: Body;
  /** Degrees off the nose: 90 shows the side with the nose to the left, -90 with the nose to the right. */
  angle?: number;
  /** Degrees from which the car is seen from above; 90 shows the roof, with the nose up at the angle 180. */
  rise?: number;
};
type Car = View & {
  colour?: string;
  /** Paints part of the body in another colour. */
  mark?: { colour: string; covers: (x: number, y: number) => boolean };
  shadow?: boolean;
};

function viewOf({ length, body = 'sedan', angle = -90, rise = 4 }: View) {
  const shape = shapeOf(body);
  const look = lookFrom(angle, rise, length / (2 * shape.halfLength));
  const hull = [
    ...steps(16, -shape.halfLength, shape.halfLength).flatMap((x) =>
      steps(8, 0, Math.PI).map((turn) => shape.body(x, turn)),
    ),
    ...steps(12, shape.tail, shape.screen).flatMap((x) => steps(8, 0, Math.PI).map((turn) => shape.cabin(x, turn))),
    ...[1, -1].flatMap((side) => shape.axles.flatMap((axle) => tyre(shape, axle, side))),
  ].map(look.flat);
  const [across, down] = [hull.map(([x]) => x), hull.map(([, y]) => y)];
  const edges = {
    left: Math.min(...across),
    right: Math.max(...across),
    top: Math.min(...down),
    bottom: Math.max(...down),
  };
  /** Near parts look larger, so the car's middle is not the middle of its picture. */
  const centred = (drawing: string) => at(-(edges.left + edges.right) / 2, 0, drawing);
  /** The sides with visible doors: none from straight ahead or above. */
  const seen = [1, -1].filter((side) => side * look.eye[1] > shape.halfWidth);
  return { shape, look, seen, edges, centred };
}

/** A car on the line y = 0, with its middle at x = 0. */
export function car({ colour = tone.green, mark, shadow = true, ...view }: Car) {
  const { shape, look, seen, centred } = viewOf(view);
  const pen = penFor(look);
  const paint = ([x, y]: Point) => (mark?.covers(x, y) ? mark.colour : colour);
  return centred(
    [
      shadow ? pen.fill(shadowOf(shape), '#0B1220', ' opacity=".14"') : '',
      // The body hides the tyres, but for the part below it.
      ...[1, -1].flatMap((side) => shape.axles.map((axle) => pen.solid(tyre(shape, axle, side), paints.dark))),
      skin(pen, shape.body, -shape.halfLength, shape.halfLength, paint),
      end(pen, shape, colour, 1),
      end(pen, shape, colour, -1),
      ...seen.flatMap((side) => [flank(pen, shape, side), ...shape.axles.map((axle) => wheel(pen, shape, axle, side))]),
      // The edges of bonnet and boot show only from high above.
      look.eye[2] > 8 ? lids(pen, shape) : '',
      skin(pen, shape.cabin, shape.tail, shape.screen, paint),
      ...panes(shape).map((pane) => pen.panel(pane, paints.glass)),
      ...gleams(shape).map((gleam) => pen.panel(gleam, '#FFFFFF', ' opacity=".1"')),
      ...(seen.length ? seen : [1, -1]).map((side) => mirror(pen, shape, colour, side)),
    ].join(''),
  );
}

type Sight = Omit<View, 'length'>;

/** As large as a box allows, in its middle, with a little air around. */
function fitted<Kind extends Sight>(width: number, height: number, draw: (seen: Kind & View) => string, seen: Kind) {
  const { edges } = viewOf({ ...seen, length: 100 });
  const scale = 0.95 * Math.min(width / (edges.right - edges.left), height / (edges.bottom - edges.top));
  const down = height / 2 - ((edges.top + edges.bottom) / 2) * scale;
  return at(width / 2, down, draw({ ...seen, length: 100 * scale }));
}

export const carIn = (width: number, height: number, seen: Omit<Car, 'length'>) =>
  fitted(width, height, car, { angle: -42, ...seen });
export const outlineIn = (width: number, height: number, seen: Sight) => fitted(width, height, outline, seen);

/** The car as white lines, for a camera's guide. */
function outline(view: View) {
  const { shape, look, seen, centred } = viewOf(view);
  const hull = (points: readonly Point[]) => line(around(points.map(look.flat)));
  const round = (surface: typeof shape.body, from: number, to: number) =>
    hull(steps(30, from, to).flatMap((x) => steps(14, 0, Math.PI).map((turn) => surface(x, turn))));
  const treads = [1, -1].flatMap((side) => shape.axles.map((axle) => hull(tyre(shape, axle, side))));
  const wheels = seen.flatMap((side) => shape.axles.map((axle) => hull(rim(shape, axle, side))));
  const solid = [
    round(shape.body, -shape.halfLength, shape.halfLength),
    round(shape.cabin, shape.tail, shape.screen),
    ...treads,
  ].join('');
  // In place of painted surfaces this pen gives their outlines, as path data.
  const trace = (points: readonly Point[]) => (look.faces(points) ? line(points.map(look.flat)) : '');
  const pen = { ...penFor(look), panel: trace, edged: trace };
  const inner = [...panes(shape).map(trace), end(pen, shape, tone.white, 1), end(pen, shape, tone.white, -1)];
  // The mask hides the lines inside the car, where body, cabin and wheels overlap.
  return centred(
    [
      `<mask id="inside"><rect x="-600" y="-600" width="1200" height="1200" fill="#fff"/><path d="${solid}"/></mask>`,
      `<path d="${solid}" fill="none" stroke="#fff" stroke-width="6" stroke-linejoin="round" mask="url(#inside)"/>`,
      `<path d="${[...inner, ...wheels].join('')}" fill="none" stroke="#fff" stroke-width="1.6" opacity=".8"/>`,
    ].join(''),
  );
}
