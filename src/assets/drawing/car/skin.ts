import { mix } from '../colours';
import { line, type Pen, steps } from './pen';
import { cross, dot, middle, minus, type Point, unit } from './space';

type Surface = (x: number, turn: number) => Point;

/** The painted skin as small facets, the farthest first, each lit from above. */
export function skin({ look }: Pen, surface: Surface, from: number, to: number, paint: (at: Point) => string) {
  // The cosine sets the rings closer together towards both ends, where the skin bends most.
  const rings = steps(64).map((part) => {
    const x = (from + to) / 2 - (Math.cos(part * Math.PI) * (to - from)) / 2;
    return steps(28, 0, Math.PI).map((turn) => surface(x, turn));
  });
  const towardsLight = unit([0.25, 0.3 * Math.sign(look.eye[1]), 1]);
  const facets = rings.slice(1).flatMap((ring, index) => {
    const before = rings[index] as Point[];
    return ring.slice(1).flatMap((corner, place) => {
      const corners = [before[place], ring[place], corner, before[place + 1]] as [Point, Point, Point, Point];
      if (!look.faces(corners)) return [];
      const centre = middle(corners);
      const outward = unit(cross(minus(corners[3], corners[1]), minus(corners[2], corners[0])));
      return {
        depth: look.depth(centre),
        path: line(corners.map(look.flat)),
        paint: lit(paint(centre), dot(outward, towardsLight)),
      };
    });
  });
  return facets
    .sort((a, b) => b.depth - a.depth)
    .map(({ path, paint }) => `<path d="${path}" fill="${paint}" stroke="${paint}"/>`)
    .join('');
}

/** Few steps of light keep the look flat and the pictures small. A light of 0.42 leaves the colour as it is. */
const lit = (colour: string, light: number) => {
  const step = Math.round((light - 0.42) * 60) / 60;
  return step > 0 ? mix(colour, '#FFFFFF', step * 0.6) : mix(colour, '#0B1220', -step * 0.5);
};
