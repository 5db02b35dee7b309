export type Snap = 'collapsed' | 'middle' | 'full';

/** The height to which a sheet moves after a drag, by its height before the drag and the length of the drag. */
export type SnapRule = {
  /** A drag longer than this, in points, counts as long. */
  threshold: number;
  to: Record<Snap, readonly [longDown: Snap, shortDown: Snap, shortUp: Snap, longUp: Snap]>;
};

/** `dy`: the length of the drag in points; negative for a drag upward. */
export function snapAfter({ threshold, to }: SnapRule, from: Snap, dy: number): Snap {
  const [longDown, shortDown, shortUp, longUp] = to[from];
  if (dy > 0) return dy > threshold ? longDown : shortDown;
  return dy < -threshold ? longUp : shortUp;
}

/** The middle height is 40 % of the way from the lowest to the highest. */
export const snapHeights = (collapsed: number, full: number): Record<Snap, number> => ({
  collapsed,
  middle: collapsed + 0.4 * (full - collapsed),
  full,
});
