type Size = { width: number; height: number };

/** The size that keeps the proportions and the longest edge within `max`; smaller pictures stay as they are. */
export function fitted({ width, height }: Size, max = Number.POSITIVE_INFINITY): Size {
  const scale = Math.min(1, max / Math.max(width, height, 1));
  return { width: Math.round(width * scale), height: Math.round(height * scale) };
}
