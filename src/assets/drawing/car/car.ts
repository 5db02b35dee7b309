import { tone } from '../colours';
import { translate } from '../svg';
import { type Body, createBody } from './bodies';
import {
  colours,
  detailsFromAbove,
  mirror,
  noseOrTail,
  panes,
  reflections,
  rim,
  shadow as shadowOf,
  sideDetails,
  tyre,
  wheel,
} from './parts';
import { closedPath, createPen, linspace } from './pen';
import { paintedSurface } from './skin';
import { convexHull, createCamera, type Point3D } from './space';

type View = {
  /** Pixels from bumper to bumper, seen from the side. */
  length: number;
  body?: Body;
  /**
   * The direction of the view in degrees: 0 from ahead, 90 from the side with the nose to the left, -90 to the right.
   */
  angle?: number;
  /**
   * The height of the view in degrees: 0 from the ground, 89 from above, where the angle 180 points the nose up. Not 90:
   * the camera, looking straight down, could not tell which way is up.
   */
  rise?: number;
};
type Car = View & {
  colour?: string;
  /** Paints part of the body in another colour. */
  mark?: { colour: string; covers: (x: number, y: number) => boolean };
  shadow?: boolean;
};

function prepareView({ length, body = 'sedan', angle = -90, rise = 4 }: View) {
  const shape = createBody(body);
  const camera = createCamera(angle, rise, length / (2 * shape.halfLength));
  const surfacePoints = [
    ...linspace(16, -shape.halfLength, shape.halfLength).flatMap((x) =>
      linspace(8, 0, Math.PI).map((angle) => shape.body(x, angle)),
    ),
    ...linspace(12, shape.cabinRear, shape.cabinFront).flatMap((x) =>
      linspace(8, 0, Math.PI).map((angle) => shape.cabin(x, angle)),
    ),
    ...[1, -1].flatMap((side) => shape.axles.flatMap((axle) => tyre(shape, axle, side))),
  ].map(camera.project);
  const [xs, ys] = [surfacePoints.map(([x]) => x), surfacePoints.map(([, y]) => y)];
  const edges = {
    left: Math.min(...xs),
    right: Math.max(...xs),
    top: Math.min(...ys),
    bottom: Math.max(...ys),
  };
  /** Centres the picture, not the car: near parts look larger, so the two middles differ. */
  const centred = (drawing: string) => translate(-(edges.left + edges.right) / 2, 0, drawing);
  /** The sides with visible doors: none from straight ahead or above. */
  const visibleSides = [1, -1].filter((side) => side * camera.eye[1] > shape.halfWidth);
  return { shape, camera, visibleSides, edges, centred };
}

/** A car on the line y = 0, with its middle at x = 0. */
export function car({ colour = tone.green, mark, shadow = true, ...view }: Car) {
  const { shape, camera, visibleSides, centred } = prepareView(view);
  const pen = createPen(camera);
  const paint = ([x, y]: Point3D) => (mark?.covers(x, y) ? mark.colour : colour);
  return centred(
    [
      shadow ? pen.fill(shadowOf(shape), '#0B1220', ' opacity=".14"') : '',
      // Tyres first: the body then hides all but their lower parts.
      ...[1, -1].flatMap((side) => shape.axles.map((axle) => pen.silhouette(tyre(shape, axle, side), colours.dark))),
      paintedSurface(pen, shape.body, -shape.halfLength, shape.halfLength, paint),
      noseOrTail(pen, shape, colour, 1),
      noseOrTail(pen, shape, colour, -1),
      ...visibleSides.flatMap((side) => [
        sideDetails(pen, shape, side),
        ...shape.axles.map((axle) => wheel(pen, shape, axle, side)),
      ]),
      // The edges of bonnet and boot show only from high above.
      camera.eye[2] > 8 ? detailsFromAbove(pen, shape) : '',
      paintedSurface(pen, shape.cabin, shape.cabinRear, shape.cabinFront, paint),
      ...panes(shape).map((pane) => pen.panel(pane, colours.glass)),
      ...reflections(shape).map((reflection) => pen.panel(reflection, '#FFFFFF', ' opacity=".1"')),
      ...(visibleSides.length ? visibleSides : [1, -1]).map((side) => mirror(pen, shape, colour, side)),
    ].join(''),
  );
}

type BoxView = Omit<View, 'length'>;

/** Draws the car in the middle of a box, as large as fits, with a small margin. */
function fitInBox<Kind extends BoxView>(
  width: number,
  height: number,
  draw: (view: Kind & View) => string,
  view: Kind,
) {
  const { edges } = prepareView({ ...view, length: 100 });
  const scale = 0.95 * Math.min(width / (edges.right - edges.left), height / (edges.bottom - edges.top));
  const y = height / 2 - ((edges.top + edges.bottom) / 2) * scale;
  return translate(width / 2, y, draw({ ...view, length: 100 * scale }));
}

export const carInBox = (width: number, height: number, view: Omit<Car, 'length'>) =>
  fitInBox(width, height, car, { angle: -42, ...view });
export const outlineInBox = (width: number, height: number, view: BoxView) => fitInBox(width, height, outline, view);

/** The car as white lines, to lay over the camera's picture. */
function outline(view: View) {
  const { shape, camera, visibleSides, centred } = prepareView(view);
  const outlineOf = (points: readonly Point3D[]) => closedPath(convexHull(points.map(camera.project)));
  const surfaceOutline = (surface: typeof shape.body, from: number, to: number) =>
    outlineOf(linspace(30, from, to).flatMap((x) => linspace(14, 0, Math.PI).map((angle) => surface(x, angle))));
  const treads = [1, -1].flatMap((side) => shape.axles.map((axle) => outlineOf(tyre(shape, axle, side))));
  const wheels = visibleSides.flatMap((side) => shape.axles.map((axle) => outlineOf(rim(shape, axle, side))));
  const silhouette = [
    surfaceOutline(shape.body, -shape.halfLength, shape.halfLength),
    surfaceOutline(shape.cabin, shape.cabinRear, shape.cabinFront),
    ...treads,
  ].join('');
  // This pen returns the outlines of surfaces, as path data, in place of painted surfaces.
  const trace = (points: readonly Point3D[]) =>
    camera.isFrontFacing(points) ? closedPath(points.map(camera.project)) : '';
  const pen = { ...createPen(camera), panel: trace, panelWithEdge: trace };
  const innerLines = [
    ...panes(shape).map(trace),
    noseOrTail(pen, shape, tone.white, 1),
    noseOrTail(pen, shape, tone.white, -1),
  ];
  // The mask hides the lines inside the car, where body, cabin and wheels overlap.
  return centred(
    [
      `<mask id="inside"><rect x="-600" y="-600" width="1200" height="1200" fill="#fff"/><path d="${silhouette}"/></mask>`,
      `<path d="${silhouette}" fill="none" stroke="#fff" stroke-width="6" stroke-linejoin="round" mask="url(#inside)"/>`,
      `<path d="${[...innerLines, ...wheels].join('')}" fill="none" stroke="#fff" stroke-width="1.6" opacity=".8"/>`,
    ].join(''),
  );
}
