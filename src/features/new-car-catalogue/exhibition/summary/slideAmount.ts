/**
 * The share of slides seen, in percent. Reports have always counted it this way: the first slide of five is 40, the
 * last 120.
 */
export const slideAmount = (index: number, count: number) => Math.floor(((index + 2) / count) * 100);
