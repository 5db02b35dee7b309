import type { Place } from '@/platform/position.types';

/** Metres east and north of the middle of the map. */
export type Point = readonly [east: number, north: number];

const MIDDLE: Place = { latitude: 37.498, longitude: 127.0276 };
/** The length of a degree in metres, near the middle of the map. */
const DEGREE = { latitude: 110_980, longitude: 88_320 };

export const pointOf = ({ latitude, longitude }: Place): Point => [
  (longitude - MIDDLE.longitude) * DEGREE.longitude,
  (latitude - MIDDLE.latitude) * DEGREE.latitude,
];

/** To the centimetre. */
const rounded = (degrees: number) => Math.round(degrees * 1e7) / 1e7;

export const placeOf = ([east, north]: Point): Place => ({
  latitude: rounded(MIDDLE.latitude + north / DEGREE.latitude),
  longitude: rounded(MIDDLE.longitude + east / DEGREE.longitude),
});

export const metresBetween = (one: Point, other: Point) => Math.hypot(one[0] - other[0], one[1] - other[1]);

/** The same number between 0 and 1 for the same seeds: what chance would decide, without changing from start to start. */
export function chance(...seeds: number[]) {
  let hash = 0x9e3779b9;
  for (const seed of seeds) hash = Math.imul(hash ^ (seed + 0x7f4a7c15), 0x85ebca6b) ^ (hash >>> 13);
  hash = Math.imul(hash ^ (hash >>> 16), 0xc2b2ae35);
  return ((hash ^ (hash >>> 15)) >>> 0) / 2 ** 32;
}
