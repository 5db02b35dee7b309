/** Points in metres: x towards the car's nose, y to its left, z up from the ground. */
export type Point = readonly [x: number, y: number, z: number];
export type Flat = readonly [x: number, y: number];

export const minus = (a: Point, b: Point): Point => [a[0] - b[0], a[1] - b[1], a[2] - b[2]];
export const dot = (a: Point, b: Point) => a[0] * b[0] + a[1] * b[1] + a[2] * b[2];
export const cross = (a: Point, b: Point): Point => [
  a[1] * b[2] - a[2] * b[1],
  a[2] * b[0] - a[0] * b[2],
  a[0] * b[1] - a[1] * b[0],
];
export const unit = (a: Point): Point => {
  const length = Math.hypot(...a) || 1;
  return [a[0] / length, a[1] / length, a[2] / length];
};
export const middle = (points: readonly Point[]): Point => {
  const sum = points.reduce<Point>((a, b) => [a[0] + b[0], a[1] + b[1], a[2] + b[2]], [0, 0, 0]);
  return [sum[0] / points.length, sum[1] / points.length, sum[2] / points.length];
};

/**
 * A view of the car from `angle` degrees off its nose and `rise` degrees up, 11 metres from its middle, which is 0.7
 * metres above the ground; `scale` is pixels a metre.
 */
export function lookFrom(angle: number, rise: number, scale: number) {
  const distance = 11;
  const [turn, lift] = [(angle * Math.PI) / 180, (rise * Math.PI) / 180];
  const target: Point = [0, 0, 0.7];
  const reach = distance * Math.cos(lift);
  const eye: Point = [Math.cos(turn) * reach, Math.sin(turn) * reach, 0.7 + distance * Math.sin(lift)];
  const ahead = unit(minus(target, eye));
  const right = unit(cross(ahead, [0, 0, 1]));
  const up = cross(right, ahead);
  const depth = (point: Point) => dot(minus(point, eye), ahead);
  const project = (point: Point): Flat => {
    const from = minus(point, eye);
    const size = (scale * distance) / depth(point);
    return [dot(from, right) * size, -dot(from, up) * size];
  };
  const [, ground] = project([0, 0, 0]);
  const flat = (point: Point): Flat => {
    const [x, y] = project(point);
    return [x, y - ground];
  };
  /** Whether a surface with these corners shows its outer side. */
  const faces = (points: readonly Point[]) => area(points.map(flat)) > 0;
  return { eye, scale, depth, flat, faces };
}
export type Look = ReturnType<typeof lookFrom>;

/** Twice the area, positive for corners that run clockwise on the screen. */
const area = (points: readonly Flat[]) =>
  points.reduce((sum, [x, y], index) => {
    const [nextX, nextY] = points[(index + 1) % points.length] as Flat;
    return sum + x * nextY - nextX * y;
  }, 0);

/** A smooth curve through points with rising x. */
export const curve = (points: readonly Flat[]) => (x: number) => {
  const last = points.length - 1;
  const at = (index: number) => points[Math.max(0, Math.min(last, index))] as Flat;
  if (x <= at(0)[0]) return at(0)[1];
  if (x >= at(last)[0]) return at(last)[1];
  let index = 0;
  while (x > at(index + 1)[0]) index++;
  const [x0, y0] = at(index);
  const [x1, y1] = at(index + 1);
  const width = x1 - x0;
  const slope = (i: number) => (at(i + 1)[1] - at(i - 1)[1]) / (at(i + 1)[0] - at(i - 1)[0]);
  const t = (x - x0) / width;
  return (
    (2 * t ** 3 - 3 * t ** 2 + 1) * y0 +
    (t ** 3 - 2 * t ** 2 + t) * width * slope(index) +
    (3 * t ** 2 - 2 * t ** 3) * y1 +
    (t ** 3 - t ** 2) * width * slope(index + 1)
  );
};

/** The outline around a cloud of points: its convex hull. */
export function around(points: readonly Flat[]): Flat[] {
  const sorted = [...points].sort((a, b) => a[0] - b[0] || a[1] - b[1]);
  const half = (order: readonly Flat[]) => {
    const kept: Flat[] = [];
    for (const point of order) {
      while (kept.length > 1) {
        const [a, b] = kept.slice(-2) as [Flat, Flat];
        if ((b[0] - a[0]) * (point[1] - a[1]) - (b[1] - a[1]) * (point[0] - a[0]) > 0) break;
        kept.pop();
      }
      kept.push(point);
    }
    return kept.slice(0, -1);
  };
  return [...half(sorted), ...half(sorted.reverse())];
}
