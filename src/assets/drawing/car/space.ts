/** Points in metres: x towards the car's nose, y to its left, z up from the ground. */
export type Point3D = readonly [x: number, y: number, z: number];
export type Point2D = readonly [x: number, y: number];

export const subtract = (a: Point3D, b: Point3D): Point3D => [a[0] - b[0], a[1] - b[1], a[2] - b[2]];
export const dot = (a: Point3D, b: Point3D) => a[0] * b[0] + a[1] * b[1] + a[2] * b[2];
export const cross = (a: Point3D, b: Point3D): Point3D => [
  a[1] * b[2] - a[2] * b[1],
  a[2] * b[0] - a[0] * b[2],
  a[0] * b[1] - a[1] * b[0],
];
export const normalize = (a: Point3D): Point3D => {
  const length = Math.hypot(...a) || 1;
  return [a[0] / length, a[1] / length, a[2] / length];
};
export const centroid = (points: readonly Point3D[]): Point3D => {
  const sum = points.reduce<Point3D>((a, b) => [a[0] + b[0], a[1] + b[1], a[2] + b[2]], [0, 0, 0]);
  return [sum[0] / points.length, sum[1] / points.length, sum[2] / points.length];
};

/**
 * A camera that looks at the car's middle, 0.7 metres above the ground, from 11 metres away: `azimuthDegrees` off its
 * nose and `elevationDegrees` up. `scale` is pixels per metre.
 */
export function createCamera(azimuthDegrees: number, elevationDegrees: number, scale: number) {
  const distance = 11;
  const [azimuth, elevation] = [(azimuthDegrees * Math.PI) / 180, (elevationDegrees * Math.PI) / 180];
  const target: Point3D = [0, 0, 0.7];
  const groundDistance = distance * Math.cos(elevation);
  const eye: Point3D = [
    Math.cos(azimuth) * groundDistance,
    Math.sin(azimuth) * groundDistance,
    0.7 + distance * Math.sin(elevation),
  ];
  const ahead = normalize(subtract(target, eye));
  const right = normalize(cross(ahead, [0, 0, 1]));
  const up = cross(right, ahead);
  const depth = (point: Point3D) => dot(subtract(point, eye), ahead);
  const projectToScreen = (point: Point3D): Point2D => {
    const fromEye = subtract(point, eye);
    const scaleAtDepth = (scale * distance) / depth(point);
    return [dot(fromEye, right) * scaleAtDepth, -dot(fromEye, up) * scaleAtDepth];
  };
  const [, ground] = projectToScreen([0, 0, 0]);
  /** The point on the picture, whose y is 0 on the ground below the car's middle. */
  const project = (point: Point3D): Point2D => {
    const [x, y] = projectToScreen(point);
    return [x, y - ground];
  };
  /** Whether the camera sees the outer side of a surface: the side from which these corners run clockwise. */
  const isFrontFacing = (points: readonly Point3D[]) => area(points.map(project)) > 0;
  return { eye, scale, depth, project, isFrontFacing };
}
export type Camera = ReturnType<typeof createCamera>;

/** Twice the area of a polygon; positive if its corners run clockwise on the screen. */
const area = (points: readonly Point2D[]) =>
  points.reduce((sum, [x, y], index) => {
    const [nextX, nextY] = points[(index + 1) % points.length] as Point2D;
    return sum + x * nextY - nextX * y;
  }, 0);

/** A smooth curve through points with rising x (cubic Hermite), as a function that gives y for an x. */
export const smoothCurve = (points: readonly Point2D[]) => (x: number) => {
  const lastIndex = points.length - 1;
  const pointAt = (index: number) => points[Math.max(0, Math.min(lastIndex, index))] as Point2D;
  if (x <= pointAt(0)[0]) return pointAt(0)[1];
  if (x >= pointAt(lastIndex)[0]) return pointAt(lastIndex)[1];
  let index = 0;
  while (x > pointAt(index + 1)[0]) index++;
  const [x0, y0] = pointAt(index);
  const [x1, y1] = pointAt(index + 1);
  const width = x1 - x0;
  const slope = (i: number) => (pointAt(i + 1)[1] - pointAt(i - 1)[1]) / (pointAt(i + 1)[0] - pointAt(i - 1)[0]);
  const t = (x - x0) / width;
  return (
    (2 * t ** 3 - 3 * t ** 2 + 1) * y0 +
    (t ** 3 - 2 * t ** 2 + t) * width * slope(index) +
    (3 * t ** 2 - 2 * t ** 3) * y1 +
    (t ** 3 - t ** 2) * width * slope(index + 1)
  );
};

/** The convex hull: the outline around a cloud of points. */
export function convexHull(points: readonly Point2D[]): Point2D[] {
  const sorted = [...points].sort((a, b) => a[0] - b[0] || a[1] - b[1]);
  const halfHull = (order: readonly Point2D[]) => {
    const hull: Point2D[] = [];
    for (const point of order) {
      while (hull.length > 1) {
        const [a, b] = hull.slice(-2) as [Point2D, Point2D];
        if ((b[0] - a[0]) * (point[1] - a[1]) - (b[1] - a[1]) * (point[0] - a[0]) > 0) break;
        hull.pop();
      }
      hull.push(point);
    }
    return hull.slice(0, -1);
  };
  return [...halfHull(sorted), ...halfHull(sorted.reverse())];
}
