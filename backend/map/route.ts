import type { Place } from '@/platform/position.types';
import { nearestRoad, type RoadPosition } from './addresses';
import { metresBetween, type Point, placeOf, pointOf } from './ground';
import { type Rank, streets } from './streets';

/** The speed and the time lost at each crossing, in normal traffic. */
const METRES_PER_SECOND: Record<Rank, number> = { lane: 4.5, street: 7.5, wide: 9, motorway: 17 };
const SECONDS_PER_CROSSING: Record<Rank, number> = { lane: 2, street: 3, wide: 3, motorway: 0 };

/** A road to the crossing with the id `to`. */
type Road = { to: number; seconds: number };

/** By the crossing's id: its point, and the roads to the neighbouring crossings. */
const points: Point[] = [];
const roads: Road[][] = [];
for (const { line, crossingIds, rank } of streets) {
  for (const [index, crossing] of crossingIds.entries()) {
    points[crossing] = line[index] as Point;
    roads[crossing] ??= [];
    const previous = crossingIds[index - 1];
    if (previous === undefined) continue;
    const seconds =
      metresBetween(line[index - 1] as Point, line[index] as Point) / METRES_PER_SECOND[rank] +
      SECONDS_PER_CROSSING[rank];
    roads[crossing]?.push({ to: previous, seconds });
    roads[previous]?.push({ to: crossing, seconds });
  }
}

/** The ids of the crossings that can be reached by road. */
const connected = new Set<number>();
function addConnected(start: number) {
  const queue = [start];
  for (const crossing of queue) {
    if (connected.has(crossing)) continue;
    connected.add(crossing);
    for (const { to } of roads[crossing] ?? []) queue.push(to);
  }
}

// A few lanes meet no other street. A road leads from each of them to the nearest crossing.
for (const { crossingIds, line } of streets) {
  const [crossing, point] = [crossingIds[0] as number, line[0] as Point];
  if (connected.has(crossing)) continue;
  const distanceTo = (id: number) => metresBetween(points[id] as Point, point);
  const [first, ...others] = connected;
  if (first !== undefined) {
    const nearest = others.reduce((best, id) => (distanceTo(id) < distanceTo(best) ? id : best), first);
    const seconds = distanceTo(nearest) / METRES_PER_SECOND.lane;
    roads[crossing]?.push({ to: nearest, seconds });
    roads[nearest]?.push({ to: crossing, seconds });
  }
  addConnected(crossing);
}

/** The roads from a position to the crossings before and after it. */
const roadsToCrossings = ({ street, stretch, point }: RoadPosition): Road[] =>
  [stretch, stretch + 1].map((index) => ({
    to: street.crossingIds[index] as number,
    seconds: metresBetween(street.line[index] as Point, point) / METRES_PER_SECOND[street.rank],
  }));

/**
 * The crossings on the fastest path, by Dijkstra's algorithm: crossings are visited in the order of the time to reach
 * them.
 */
function findFastestPath(start: Road[], end: Road[]) {
  const reached: { seconds: number; from?: number }[] = [];
  /** The crossings by the second in which they are reached. */
  const crossingsBySecond: number[][] = [];
  const reach = (crossing: number, seconds: number, from?: number) => {
    if (seconds >= (reached[crossing]?.seconds ?? Number.POSITIVE_INFINITY)) return;
    reached[crossing] = { seconds, from };
    const second = Math.floor(seconds);
    crossingsBySecond[second] ??= [];
    crossingsBySecond[second].push(crossing);
  };
  for (const { to, seconds } of start) reach(to, seconds);
  let fastestEnd = { seconds: Number.POSITIVE_INFINITY, crossing: -1 };
  for (let second = 0; second < crossingsBySecond.length && second < fastestEnd.seconds; second += 1) {
    for (const crossing of crossingsBySecond[second] ?? []) {
      const { seconds } = reached[crossing] as { seconds: number };
      const exit = end.find(({ to }) => to === crossing);
      if (exit && seconds + exit.seconds < fastestEnd.seconds)
        fastestEnd = { seconds: seconds + exit.seconds, crossing };
      for (const road of roads[crossing] ?? []) reach(road.to, seconds + road.seconds, crossing);
    }
  }
  const crossingsOnPath: number[] = [];
  for (
    let crossing: number | undefined = fastestEnd.crossing;
    crossing !== undefined;
    crossing = reached[crossing]?.from
  )
    crossingsOnPath.unshift(crossing);
  return { crossingsOnPath, seconds: fastestEnd.seconds };
}

type Drive = { path: Place[]; metres: number; seconds: number };

/** The fastest path along the streets. */
export function drive(from: Place, to: Place): Drive {
  const [start, end] = [nearestRoad(pointOf(from)), nearestRoad(pointOf(to))];
  const isSameStretch = start.street === end.street && start.stretch === end.stretch;
  const directSeconds = metresBetween(start.point, end.point) / METRES_PER_SECOND[start.street.rank];
  const { crossingsOnPath, seconds } = isSameStretch
    ? { crossingsOnPath: [], seconds: directSeconds }
    : findFastestPath(roadsToCrossings(start), roadsToCrossings(end));
  const path = [start.point, ...crossingsOnPath.map((crossing) => points[crossing] as Point), end.point];
  const metres = path.reduce((sum, point, index) => sum + metresBetween(path[index - 1] ?? point, point), 0);
  return { path: path.map(placeOf), metres: Math.round(metres), seconds: Math.round(seconds) };
}
