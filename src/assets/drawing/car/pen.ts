import { type Camera, convexHull, type Point2D, type Point3D } from './space';

/** `count` + 1 evenly spaced numbers from `from` to `to`. */
export const linspace = (count: number, from = 0, to = 1) =>
  Array.from({ length: count + 1 }, (_, index) => from + ((to - from) * index) / count);

export const circleAngles = (count = 36) => linspace(count, 0, 2 * Math.PI);

export const closedPath = (points: readonly Point2D[]) =>
  `M${points.map(([x, y]) => `${x.toFixed(1)} ${y.toFixed(1)}`).join('L')}z`;

/** Draws surfaces in space, as a camera sees them. */
export function createPen(camera: Camera) {
  const fill = (points: readonly Point3D[], paint: string, attributes = '') =>
    `<path d="${closedPath(points.map(camera.project))}" fill="${paint}"${attributes}/>`;
  /** A surface that is drawn only when its outer side is visible. The corners run clockwise as seen from outside. */
  const panel = (points: readonly Point3D[], paint: string, attributes = '') =>
    camera.isFrontFacing(points) ? fill(points, paint, attributes) : '';
  const edgeAttributes = ` stroke="#0B1220" stroke-opacity=".3" stroke-width="${(0.014 * camera.scale).toFixed(2)}"`;
  return {
    camera,
    fill,
    panel,
    /** A panel with a fine dark edge, so that white parts show on a white car. */
    panelWithEdge: (points: readonly Point3D[], paint: string) => panel(points, paint, edgeAttributes),
    /** An open line; `width` in metres. */
    line: (points: readonly Point3D[], paint: string, width: number, attributes = '') =>
      `<path d="${closedPath(points.map(camera.project)).slice(0, -1)}" fill="none" stroke="${paint}" stroke-width="${(width * camera.scale).toFixed(2)}" stroke-linecap="round"${attributes}/>`,
    /** Everything within the outline around these points, in one colour. */
    silhouette: (points: readonly Point3D[], paint: string) =>
      `<path d="${closedPath(convexHull(points.map(camera.project)))}" fill="${paint}"/>`,
  };
}
export type Pen = ReturnType<typeof createPen>;
