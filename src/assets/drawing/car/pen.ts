import { around, type Flat, type Look, type Point } from './space';

export const steps = (count: number, from = 0, to = 1) =>
  Array.from({ length: count + 1 }, (_, index) => from + ((to - from) * index) / count);

export const circle = (count = 36) => steps(count, 0, 2 * Math.PI);

export const line = (points: readonly Flat[]) =>
  `M${points.map(([x, y]) => `${x.toFixed(1)} ${y.toFixed(1)}`).join('L')}z`;

/** Draws surfaces in space, as seen from one place. */
export function penFor(look: Look) {
  const fill = (points: readonly Point[], paint: string, more = '') =>
    `<path d="${line(points.map(look.flat))}" fill="${paint}"${more}/>`;
  /** A surface that is drawn only when its outer side is visible. The corners run clockwise as seen from outside. */
  const panel = (points: readonly Point[], paint: string, more = '') =>
    look.faces(points) ? fill(points, paint, more) : '';
  const rim = ` stroke="#0B1220" stroke-opacity=".3" stroke-width="${(0.014 * look.scale).toFixed(2)}"`;
  return {
    look,
    fill,
    panel,
    /** With a fine edge, which shows white parts on a white car. */
    edged: (points: readonly Point[], paint: string) => panel(points, paint, rim),
    /** An open line; `width` in metres. */
    line: (points: readonly Point[], paint: string, width: number, more = '') =>
      `<path d="${line(points.map(look.flat)).slice(0, -1)}" fill="none" stroke="${paint}" stroke-width="${(width * look.scale).toFixed(2)}" stroke-linecap="round"${more}/>`,
    /** The outline around a solid body. */
    solid: (points: readonly Point[], paint: string) =>
      `<path d="${line(around(points.map(look.flat)))}" fill="${paint}"/>`,
  };
}
export type Pen = ReturnType<typeof penFor>;
