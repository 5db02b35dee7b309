/** The page at a carousel's place, which counts on below 0 and past the last page: the first page follows the last. */
export const pageInRound = (place: number, count: number) => ((Math.round(place) % count) + count) % count;
