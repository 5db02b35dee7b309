/** The page at a carousel's position, which counts on below 0 and past the last page. */
export const pageInRound = (place: number, count: number) => ((Math.round(place) % count) + count) % count;
