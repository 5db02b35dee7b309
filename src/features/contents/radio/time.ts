/** Minutes and seconds, also for more than an hour: "62:05". */
export const clockText = (seconds: number) =>
  [seconds / 60, seconds % 60].map((part) => String(Math.floor(part)).padStart(2, '0')).join(':');
