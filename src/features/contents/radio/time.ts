/** "62:05": the minutes go on past the hour. */
export const clockText = (seconds: number) =>
  [seconds / 60, seconds % 60].map((part) => String(Math.floor(part)).padStart(2, '0')).join(':');
