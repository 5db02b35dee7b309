export type Snap = 'collapsed' | 'middle' | 'full';

/** Where a sheet goes when it is let go, by where it stood and how far it was pulled. */
export type SnapRule = {
  /** Points from which a pull counts as long. */
  threshold: number;
  to: Record<Snap, readonly [longDown: Snap, shortDown: Snap, shortUp: Snap, longUp: Snap]>;
};

/** `dy`: points from the beginning of the pull to its end, downward. */
export function snapAfter({ threshold, to }: SnapRule, before: Snap, dy: number): Snap {
  const [longDown, shortDown, shortUp, longUp] = to[before];
  if (dy > 0) return dy > threshold ? longDown : shortDown;
  return dy < -threshold ? longUp : shortUp;
}

/** The middle stands 40 % of the way up. */
export const snapHeights = (collapsed: number, full: number): Record<Snap, number> => ({
  collapsed,
  middle: collapsed + 0.4 * (full - collapsed),
  full,
});
