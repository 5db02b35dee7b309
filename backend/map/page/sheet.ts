import { type Point, placeOf } from '../ground';

/** A spot on the drawing sheet: pixels at zoom 16 from the middle of the map, which keeps the numbers small. */
export type Spot = readonly [x: number, y: number];

export const SHEET_ZOOM = 16;
const WORLD = 256 * 2 ** SHEET_ZOOM;

/** Where web maps have a place, in pixels at the sheet's zoom. */
function onWorld(point: Point): Spot {
  const { latitude, longitude } = placeOf(point);
  const north = Math.asinh(Math.tan((latitude * Math.PI) / 180)) / Math.PI;
  return [(longitude / 360 + 0.5) * WORLD, (0.5 - north / 2) * WORLD];
}

/** The sheet's own corner on the world's map. */
export const origin = onWorld([0, 0]);

export const spotOf = (point: Point): Spot => {
  const [x, y] = onWorld(point);
  return [x - origin[0], y - origin[1]];
};

/** Left, top, right, bottom. */
export type Box = readonly [number, number, number, number];

export const boxOf = (spots: readonly Spot[]): Box => {
  const [xs, ys] = [spots.map(([x]) => x), spots.map(([, y]) => y)];
  return [Math.min(...xs), Math.min(...ys), Math.max(...xs), Math.max(...ys)];
};

export const meet = (one: Box, other: Box, margin = 0) =>
  one[0] - margin < other[2] && one[2] + margin > other[0] && one[1] - margin < other[3] && one[3] + margin > other[1];

/** A line or area that is drawn again and again: its path is made once. */
export type Shape = { path: Path2D; box: Box };

export function shapeOf(points: readonly Point[], isClosed = false): Shape {
  const spots = points.map(spotOf);
  const path = new Path2D();
  for (const [x, y] of spots) path.lineTo(x, y);
  if (isClosed) path.closePath();
  return { path, box: boxOf(spots) };
}
