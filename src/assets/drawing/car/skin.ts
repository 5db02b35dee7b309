import { mix } from '../colours';
import { closedPath, linspace, type Pen } from './pen';
import { centroid, cross, dot, normalize, type Point3D, subtract } from './space';

type Surface = (x: number, angle: number) => Point3D;

/**
 * A painted surface as small facets, each lit from above. The farthest are drawn first, so that nearer ones hide them.
 */
export function paintedSurface(
  { camera }: Pen,
  surface: Surface,
  from: number,
  to: number,
  paint: (point: Point3D) => string,
) {
  // Arches over the car from its left side to its right, one behind the other. The cosine sets them closer together
  // towards nose and tail, where the surface bends most.
  const arches = linspace(64).map((share) => {
    const x = (from + to) / 2 - (Math.cos(share * Math.PI) * (to - from)) / 2;
    return linspace(28, 0, Math.PI).map((angle) => surface(x, angle));
  });
  // The light comes from above and from the camera's side, so that the visible side of the car is not in the shade.
  const towardsLight = normalize([0.25, 0.3 * Math.sign(camera.eye[1]), 1]);
  const facets = arches.slice(1).flatMap((arch, index) => {
    const previousArch = arches[index] as Point3D[];
    return arch.slice(1).flatMap((corner, cornerIndex) => {
      const corners = [previousArch[cornerIndex], arch[cornerIndex], corner, previousArch[cornerIndex + 1]] as [
        Point3D,
        Point3D,
        Point3D,
        Point3D,
      ];
      if (!camera.isFrontFacing(corners)) return [];
      const centre = centroid(corners);
      const outward = normalize(cross(subtract(corners[3], corners[1]), subtract(corners[2], corners[0])));
      return {
        depth: camera.depth(centre),
        path: closedPath(corners.map(camera.project)),
        paint: shade(paint(centre), dot(outward, towardsLight)),
      };
    });
  });
  return facets
    .sort((a, b) => b.depth - a.depth)
    .map(({ path, paint }) => `<path d="${path}" fill="${paint}" stroke="${paint}"/>`)
    .join('');
}

/**
 * The colour of a surface. `light`: 1 if the surface faces the light, 0 if the light only grazes it; 0.42 leaves the
 * colour as it is. Rounding to few shades keeps the pictures small.
 */
const shade = (colour: string, light: number) => {
  const step = Math.round((light - 0.42) * 60) / 60;
  return step > 0 ? mix(colour, '#FFFFFF', step * 0.6) : mix(colour, '#0B1220', -step * 0.5);
};
