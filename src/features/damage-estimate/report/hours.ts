/** What a number of hours must lie above a whole minute to count as the next one. */
const TOLERANCE = 1e-6;

/** "1시간 30분"; what is left of a minute counts as one. */
export function hoursText(hours = 0) {
  if (!hours) return '0';
  const minutes = Math.ceil(hours * 60 - TOLERANCE);
  const rest = minutes % 60;
  return `${Math.floor(minutes / 60)}시간${rest ? ` ${rest}분` : ''}`;
}
