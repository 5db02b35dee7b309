type Size = { width: number; height: number };

/** A picture's size with its longest edge at most `maxEdge`, in the same proportions. */
export function fitWithin({ width, height }: Size, maxEdge = Number.POSITIVE_INFINITY): Size {
  const scale = Math.min(1, maxEdge / Math.max(width, height, 1));
  return { width: Math.round(width * scale), height: Math.round(height * scale) };
}
