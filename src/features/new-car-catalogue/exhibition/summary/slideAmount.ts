/** How far somebody has come, in percent as reports have always counted it: the first slide of five is 40, the last 120. */
export const slideAmount = (index: number, count: number) => Math.floor(((index + 2) / count) * 100);
