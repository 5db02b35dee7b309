/** In minutes. In JavaScript 8.3 hours are 498.00000000000006 minutes, which must not be rounded up to 499. */
const TOLERANCE = 1e-6;

/** "1시간 30분", rounded up to whole minutes. No time at all is "0", without a unit. */
export function hoursText(hours = 0) {
  if (!hours) return '0';
  const totalMinutes = Math.ceil(hours * 60 - TOLERANCE);
  const remainingMinutes = totalMinutes % 60;
  return `${Math.floor(totalMinutes / 60)}시간${remainingMinutes ? ` ${remainingMinutes}분` : ''}`;
}
