import { type Point, placeOf } from '../ground';

/** Pixels at `BASE_ZOOM` from the centre of our map: counted from there, the numbers stay small. */
export type Pixel = readonly [x: number, y: number];

export const BASE_ZOOM = 16;
const WORLD_SIZE = 256 * 2 ** BASE_ZOOM;

/** The position in the Mercator projection of web maps, in pixels at `BASE_ZOOM` from the world's upper left corner. */
function worldPixelOf(point: Point): [x: number, y: number] {
  const { latitude, longitude } = placeOf(point);
  const north = Math.asinh(Math.tan((latitude * Math.PI) / 180)) / Math.PI;
  return [(longitude / 360 + 0.5) * WORLD_SIZE, (0.5 - north / 2) * WORLD_SIZE];
}

/** The centre of our map in that projection. */
export const ORIGIN = worldPixelOf([0, 0]);

export const pixelOf = (point: Point): Pixel => {
  const [x, y] = worldPixelOf(point);
  return [x - ORIGIN[0], y - ORIGIN[1]];
};

/** Left, top, right, bottom. */
export type Box = readonly [number, number, number, number];

export const boxOf = (pixels: readonly Pixel[]): Box => {
  const [xs, ys] = [pixels.map(([x]) => x), pixels.map(([, y]) => y)];
  return [Math.min(...xs), Math.min(...ys), Math.max(...xs), Math.max(...ys)];
};

export const overlap = (a: Box, b: Box, margin = 0) =>
  a[0] - margin < b[2] && a[2] + margin > b[0] && a[1] - margin < b[3] && a[3] + margin > b[1];

/** A line or area. It is drawn many times, but its path is created only once. */
export type Shape = { path: Path2D; box: Box };

export function shapeOf(points: readonly Point[], isClosed = false): Shape {
  const pixels = points.map(pixelOf);
  const path = new Path2D();
  for (const [x, y] of pixels) path.lineTo(x, y);
  if (isClosed) path.closePath();
  return { path, box: boxOf(pixels) };
}
