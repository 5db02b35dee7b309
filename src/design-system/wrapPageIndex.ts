/** The page at the position of an endless carousel, which counts on below 0 and past the last page. */
export const wrapPageIndex = (position: number, count: number) => ((Math.round(position) % count) + count) % count;
