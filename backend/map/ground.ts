import type { Place } from '@/platform/position.types';

/** A point of the map, in metres east and north of its centre. */
export type Point = readonly [east: number, north: number];

export const MAP_CENTRE: Place = { latitude: 37.498, longitude: 127.0276 };
/** Near the centre of the map. */
const METRES_PER_DEGREE = { latitude: 110_980, longitude: 88_320 };

export const pointOf = ({ latitude, longitude }: Place): Point => [
  (longitude - MAP_CENTRE.longitude) * METRES_PER_DEGREE.longitude,
  (latitude - MAP_CENTRE.latitude) * METRES_PER_DEGREE.latitude,
];

/** Seven decimals: to the centimetre. */
const roundDegrees = (degrees: number) => Math.round(degrees * 1e7) / 1e7;

export const placeOf = ([east, north]: Point): Place => ({
  latitude: roundDegrees(MAP_CENTRE.latitude + north / METRES_PER_DEGREE.latitude),
  longitude: roundDegrees(MAP_CENTRE.longitude + east / METRES_PER_DEGREE.longitude),
});

export const metresBetween = (a: Point, b: Point) => Math.hypot(a[0] - b[0], a[1] - b[1]);

/**
 * A random number from 0 to 1 that is always the same for the same seeds: the map must not change from start to start.
 */
export function seededRandom(...seeds: number[]) {
  let hash = 0x9e3779b9;
  for (const seed of seeds) hash = Math.imul(hash ^ (seed + 0x7f4a7c15), 0x85ebca6b) ^ (hash >>> 13);
  hash = Math.imul(hash ^ (hash >>> 16), 0xc2b2ae35);
  return ((hash ^ (hash >>> 15)) >>> 0) / 2 ** 32;
}
