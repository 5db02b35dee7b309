/** Minutes that count as a rounding error, not as the beginning of the next minute. */
const TOLERANCE = 1e-6;

/** "1시간 30분"; rounded up to whole minutes. */
export function hoursText(hours = 0) {
  if (!hours) return '0';
  const minutes = Math.ceil(hours * 60 - TOLERANCE);
  const rest = minutes % 60;
  return `${Math.floor(minutes / 60)}시간${rest ? ` ${rest}분` : ''}`;
}
