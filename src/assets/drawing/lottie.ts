import { simplifySvg } from './render';

/** Key frames. */
export type Stops = readonly (readonly [second: number, value: number])[];
/** A fixed value, or one that eases from key frame to key frame; with `linear` it changes at an even speed. */
export type Track = number | Stops | { linear: Stops };
type Motion = {
  x?: Track;
  y?: Track;
  /** In degrees, clockwise. */
  turn?: Track;
  /** 1 is the drawn size. */
  size?: Track;
  /** The opacity, from 0 to 1. */
  show?: Track;
};
export type Layer = { shape: string; motion: Motion };

const FRAMES_PER_SECOND = 60;
const round = (value: number) => Math.round(value * 100) / 100;

/** A drawing with its motion. It is turned and scaled around its point 0, 0. */
export const layer = (shape: string, motion: Motion = {}): Layer => ({ shape, motion });

/**
 * An animation in the Lottie format, whose keys are short (`ip`, `op`: first and last frame). The first layer is the
 * lowest.
 */
export function animation(name: string, width: number, height: number, seconds: number, layers: readonly Layer[]) {
  const lastFrame = Math.round(seconds * FRAMES_PER_SECOND);
  return {
    v: '5.7.0',
    nm: name,
    fr: FRAMES_PER_SECOND,
    ip: 0,
    op: lastFrame,
    w: width,
    h: height,
    ddd: 0,
    assets: [],
    layers: [...layers].reverse().map(({ shape, motion }, index) => ({
      ty: 4,
      ind: index + 1,
      ddd: 0,
      sr: 1,
      st: 0,
      ip: 0,
      op: lastFrame,
      bm: 0,
      ks: {
        p: { s: true, x: property(motion.x ?? 0), y: property(motion.y ?? 0) },
        a: { a: 0, k: [0, 0, 0] },
        r: property(motion.turn ?? 0),
        s: property(motion.size ?? 1, (value) => [round(value * 100), round(value * 100), 100]),
        o: property(motion.show ?? 1, (value) => round(value * 100)),
      },
      shapes: shapesOf(shape),
    })),
  };
}

function property(track: Track, convert: (value: number) => number | number[] = round) {
  if (typeof track === 'number') return { a: 0, k: convert(track) };
  const isLinear = 'linear' in track;
  const stops = isLinear ? track.linear : track;
  return {
    a: 1,
    k: stops.map(([second, value]) => {
      const output = convert(value);
      return {
        t: Math.round(second * FRAMES_PER_SECOND),
        s: Array.isArray(output) ? output : [output],
        o: isLinear ? { x: [0], y: [0] } : { x: [0.4], y: [0] },
        i: isLinear ? { x: [1], y: [1] } : { x: [0.6], y: [1] },
      };
    }),
  };
}

const attribute = (tag: string, name: string) => new RegExp(`\\s${name}="([^"]*)"`).exec(tag)?.[1];
const channels = (hex: string) => [1, 3, 5].map((at) => round(Number.parseInt(hex.slice(at, at + 2), 16) / 255));

/** The drawing's paths as Lottie shapes. Lottie wants the topmost first. */
function shapesOf(drawing: string) {
  const matrices = [[1, 0, 0, 1, 0, 0]];
  const shapes: object[] = [];
  for (const [tag] of simplifySvg(drawing).matchAll(/<g[^>]*>|<\/g>|<path[^>]*>/g)) {
    const outer = matrices.at(-1) as number[];
    if (tag === '</g>') matrices.pop();
    else if (tag.startsWith('<g')) {
      const transform = attribute(tag, 'transform')
        ?.match(/-?[\d.e-]+/g)
        ?.map(Number);
      matrices.push(transform ? multiply(outer, transform) : outer);
    } else shapes.unshift(shapeOf(tag, outer));
  }
  return shapes;
}

/** The product of two SVG matrices. */
const multiply = (outer: readonly number[], inner: readonly number[]) => {
  const [a = 1, b = 0, c = 0, d = 1, e = 0, f = 0] = outer;
  const [g = 1, h = 0, i = 0, j = 1, k = 0, l = 0] = inner;
  return [a * g + c * h, b * g + d * h, a * i + c * j, b * i + d * j, a * k + c * l + e, b * k + d * l + f];
};

function shapeOf(tag: string, matrix: readonly number[]) {
  const [fill, line] = [attribute(tag, 'fill'), attribute(tag, 'stroke')];
  const opacity = (name: string) => ({ a: 0, k: round(Number(attribute(tag, name) ?? 1) * 100) });
  const paints: object[] = [];
  if (line && line !== 'none') {
    const width = Number(attribute(tag, 'stroke-width') ?? 1) * Math.hypot(matrix[0] ?? 1, matrix[1] ?? 0);
    const colour = { a: 0, k: [...channels(line), 1] };
    paints.push({ ty: 'st', c: colour, o: opacity('stroke-opacity'), w: { a: 0, k: round(width) }, lc: 2, lj: 2 });
  }
  if (fill && fill !== 'none') {
    const rule = attribute(tag, 'fill-rule') === 'evenodd' ? 2 : 1;
    paints.push({ ty: 'fl', c: { a: 0, k: [...channels(fill), 1] }, o: opacity('fill-opacity'), r: rule });
  }
  const identity = {
    ty: 'tr',
    p: { a: 0, k: [0, 0] },
    a: { a: 0, k: [0, 0] },
    s: { a: 0, k: [100, 100] },
    r: { a: 0, k: 0 },
    o: { a: 0, k: 100 },
  };
  return { ty: 'gr', it: [...curvesOf(attribute(tag, 'd') ?? '', matrix), ...paints, identity] };
}

type Corner = { at: number[]; in: number[]; out: number[] };

/** A path's commands as Lottie curves: corners (`v`) with the handles before (`i`) and after them (`o`). */
function curvesOf(path: string, [a = 1, b = 0, c = 0, d = 1, e = 0, f = 0]: readonly number[]) {
  const curves: { corners: Corner[]; closed: boolean }[] = [];
  for (const [, command = '', rest = ''] of path.matchAll(/([MLQCZ])([^MLQCZ]*)/g)) {
    const numbers = rest
      .trim()
      .split(/[\s,]+/)
      .map(Number);
    const points = numbers.flatMap((x, index) => {
      const y = numbers[index + 1] ?? 0;
      return index % 2 ? [] : [[a * x + c * y + e, b * x + d * y + f]];
    });
    const corners = curves.at(-1)?.corners ?? [];
    const last = corners.at(-1);
    const endPoint = points.at(-1) as number[];
    if (command === 'M') curves.push({ corners: [{ at: endPoint, in: endPoint, out: endPoint }], closed: false });
    else if (command === 'Z') (curves.at(-1) as { closed: boolean }).closed = true;
    else if (last) {
      /** The single handle of a quadratic curve, turned into one of the two that a cubic curve has. */
      const cubic = (from: number[], to: number[]) =>
        from.map((value, index) => value + (((to[index] ?? 0) - value) * 2) / 3);
      const [firstPoint = endPoint, secondPoint = endPoint] = points;
      const corner: Corner = { at: endPoint, in: endPoint, out: endPoint };
      if (command === 'C') [last.out, corner.in] = [firstPoint, secondPoint];
      if (command === 'Q') [last.out, corner.in] = [cubic(last.at, firstPoint), cubic(endPoint, firstPoint)];
      corners.push(corner);
    }
  }
  return curves.map(({ corners, closed }) => {
    const handle = (corner: Corner, side: 'in' | 'out') =>
      corner[side].map((value, index) => round(value - (corner.at[index] ?? 0)));
    const [first] = corners;
    const lastCorner = corners.at(-1);
    // A closed path may end where it began: then the last corner is the first one again.
    if (
      closed &&
      first &&
      lastCorner &&
      corners.length > 1 &&
      Math.hypot((first.at[0] ?? 0) - (lastCorner.at[0] ?? 0), (first.at[1] ?? 0) - (lastCorner.at[1] ?? 0)) < 0.01
    ) {
      first.in = lastCorner.in;
      corners.pop();
    }
    const k = {
      c: closed,
      v: corners.map(({ at }) => at.map(round)),
      i: corners.map((corner) => handle(corner, 'in')),
      o: corners.map((corner) => handle(corner, 'out')),
    };
    return { ty: 'sh', ks: { a: 0, k } };
  });
}
