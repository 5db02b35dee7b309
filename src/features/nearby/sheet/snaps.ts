export type Snap = 'collapsed' | 'middle' | 'full';

/** The height that a sheet takes when it is let go, by the height before the pull and the length of the pull. */
export type SnapRule = {
  /** A pull longer than this, in points, counts as long. */
  threshold: number;
  to: Record<Snap, readonly [longDown: Snap, shortDown: Snap, shortUp: Snap, longUp: Snap]>;
};

/** `dy`: the length of the pull in points; negative for a pull upward. */
export function snapAfter({ threshold, to }: SnapRule, before: Snap, dy: number): Snap {
  const [longDown, shortDown, shortUp, longUp] = to[before];
  if (dy > 0) return dy > threshold ? longDown : shortDown;
  return dy < -threshold ? longUp : shortUp;
}

/** The middle height is 40 % of the way from the lowest to the highest. */
export const snapHeights = (collapsed: number, full: number): Record<Snap, number> => ({
  collapsed,
  middle: collapsed + 0.4 * (full - collapsed),
  full,
});
