/** Minutes and seconds: "62:05". There are no hours. */
export const clockText = (seconds: number) =>
  [seconds / 60, seconds % 60].map((part) => String(Math.floor(part)).padStart(2, '0')).join(':');
