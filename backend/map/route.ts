import type { Place } from '@/platform/position.types';
import { type Roadside, roadsideOf } from './addresses';
import { metresBetween, type Point, placeOf, pointOf } from './ground';
import { type Rank, streets } from './streets';

/** Metres a second, and seconds lost at each crossing, at an hour with some traffic. */
const SPEED: Record<Rank, number> = { lane: 4.5, street: 7.5, wide: 9, motorway: 17 };
const WAIT: Record<Rank, number> = { lane: 2, street: 3, wide: 3, motorway: 0 };

type Road = { to: number; seconds: number };

/** Where each crossing is, and the roads from there to its neighbours. */
const points: Point[] = [];
const roads: Road[][] = [];
for (const { line, crossings, rank } of streets) {
  for (const [index, crossing] of crossings.entries()) {
    points[crossing] = line[index] as Point;
    roads[crossing] ??= [];
    const last = crossings[index - 1];
    if (last === undefined) continue;
    const seconds = metresBetween(line[index - 1] as Point, line[index] as Point) / SPEED[rank] + WAIT[rank];
    roads[crossing]?.push({ to: last, seconds });
    roads[last]?.push({ to: crossing, seconds });
  }
}

/** The crossings at both ends of a stretch, with the time to drive there from a point between them. */
const exits = ({ street, stretch, point }: Roadside): Road[] =>
  [stretch, stretch + 1].map((index) => ({
    to: street.crossings[index] as number,
    seconds: metresBetween(street.line[index] as Point, point) / SPEED[street.rank],
  }));

/** The crossings on the fastest way, found by Dijkstra's algorithm: it goes through them by the time to reach them. */
function fastest(start: Road[], end: Road[]) {
  const reached: { seconds: number; from?: number }[] = [];
  /** The crossings reached in each second. */
  const bySecond: number[][] = [];
  const reach = (crossing: number, seconds: number, from?: number) => {
    if (seconds >= (reached[crossing]?.seconds ?? Number.POSITIVE_INFINITY)) return;
    reached[crossing] = { seconds, from };
    const second = Math.floor(seconds);
    bySecond[second] ??= [];
    bySecond[second].push(crossing);
  };
  for (const { to, seconds } of start) reach(to, seconds);
  let best = { seconds: Number.POSITIVE_INFINITY, last: -1 };
  for (let second = 0; second < bySecond.length && second < best.seconds; second += 1) {
    for (const crossing of bySecond[second] ?? []) {
      const { seconds } = reached[crossing] as { seconds: number };
      const exit = end.find(({ to }) => to === crossing);
      if (exit && seconds + exit.seconds < best.seconds) best = { seconds: seconds + exit.seconds, last: crossing };
      for (const road of roads[crossing] ?? []) reach(road.to, seconds + road.seconds, crossing);
    }
  }
  const passed: number[] = [];
  for (let crossing: number | undefined = best.last; crossing !== undefined; crossing = reached[crossing]?.from)
    passed.unshift(crossing);
  return { passed, seconds: best.seconds };
}

type Drive = { path: Place[]; metres: number; seconds: number };

/** The fastest way along the streets. */
export function drive(from: Place, to: Place): Drive {
  const [start, end] = [roadsideOf(pointOf(from)), roadsideOf(pointOf(to))];
  const isOneStretch = start.street === end.street && start.stretch === end.stretch;
  const straight = metresBetween(start.point, end.point) / SPEED[start.street.rank];
  const { passed, seconds } = isOneStretch ? { passed: [], seconds: straight } : fastest(exits(start), exits(end));
  const path = [start.point, ...passed.map((crossing) => points[crossing] as Point), end.point];
  const metres = path.reduce((sum, point, index) => sum + metresBetween(path[index - 1] ?? point, point), 0);
  return { path: path.map(placeOf), metres: Math.round(metres), seconds: Math.round(seconds) };
}
