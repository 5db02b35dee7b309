import { tone } from '../colours';
import { type Body, shapeOf } from './bodies';
import { end, flank, mirror, paints, panes, shadow as shadowOf, tyre, wheel } from './parts';
import { line, penFor, steps } from './pen';
import { skin } from './skin';
import { around, lookFrom, type Point } from './space';

type View = {
  /** Pixels from bumper to bumper when seen from the side. */
  length: number;
  body?: Body;
  /** Degrees off the nose: 90 shows the side with the nose to the left, -90 with the nose to the right. */
  angle?: number;
  /** Degrees from which the car is seen from above; 90 shows the roof, at the angle 180 with the nose up. */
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
  /** The sides whose doors are seen: none from straight ahead or above. */
  const seen = [1, -1].filter((side) => side * look.eye[1] > shape.halfWidth);
  return { shape, look, seen };
}

/** A car around the point 0,0 on the ground under its middle. */
export function car({ colour = tone.green, mark, shadow = true, ...view }: Car) {
  const { shape, look, seen } = viewOf(view);
  const pen = penFor(look);
  const paint = ([x, y]: Point) => (mark?.covers(x, y) ? mark.colour : colour);
  const hidden = [1, -1].filter((side) => !seen.includes(side));
  return [
    shadow ? pen.fill(shadowOf(shape), '#0B1220', ' opacity=".14"') : '',
    ...hidden.flatMap((side) => shape.axles.map((axle) => pen.solid(tyre(shape, axle, side), paints.rubber))),
    skin(pen, shape.body, -shape.halfLength, shape.halfLength, paint),
    end(pen, shape, colour, 1),
    end(pen, shape, colour, -1),
    ...seen.flatMap((side) => [flank(pen, shape, side), ...shape.axles.map((axle) => wheel(pen, shape, axle, side))]),
    skin(pen, shape.cabin, shape.tail, shape.screen, paint),
    ...panes(shape).map((pane) => pen.panel(pane, paints.glass)),
    ...(seen.length ? seen : hidden).map((side) => mirror(pen, shape, colour, side)),
  ].join('');
}

/** The same car as white lines on nothing, as a camera's guide. */
export function outline(view: View) {
  const { shape, look, seen } = viewOf(view);
  const hull = (points: readonly Point[]) => line(around(points.map(look.flat)));
  const round = (surface: typeof shape.body, from: number, to: number) =>
    hull(steps(30, from, to).flatMap((x) => steps(14, 0, Math.PI).map((turn) => surface(x, turn))));
  const tyres = (sides: readonly number[]) =>
    sides.flatMap((side) => shape.axles.map((axle) => hull(tyre(shape, axle, side)))).join('');
  const solid = [
    round(shape.body, -shape.halfLength, shape.halfLength),
    round(shape.cabin, shape.tail, shape.screen),
    tyres([1, -1]),
  ].join('');
  const trace = (points: readonly Point[]) => (look.faces(points) ? line(points.map(look.flat)) : '');
  const pen = { ...penFor(look), panel: trace };
  const inner = [...panes(shape).map(trace), end(pen, shape, tone.white, 1), end(pen, shape, tone.white, -1)];
  return [
    `<mask id="inside"><rect x="-600" y="-600" width="1200" height="1200" fill="#fff"/><path d="${solid}"/></mask>`,
    `<path d="${solid}" fill="none" stroke="#fff" stroke-width="6" stroke-linejoin="round" mask="url(#inside)"/>`,
    `<path d="${inner.join('')}${tyres(seen)}" fill="none" stroke="#fff" stroke-width="1.6" opacity=".8"/>`,
  ].join('');
}
