const DEFAULT_BIRTH_YEAR = 1992;

/** "30대": by calendar years alone, whether this year's birthday has passed or not. */
export function ageGroup(birthday: string | null | undefined, today: Date) {
  const birthYear = Number(birthday?.slice(0, 4)) || DEFAULT_BIRTH_YEAR;
  return `${Math.floor((today.getFullYear() - birthYear) / 10)}0대`;
}

/** So many at random, in random order. */
export const draw = <One>(all: readonly One[] = [], count: number) =>
  all
    .map((one) => ({ one, place: Math.random() }))
    .sort((first, second) => first.place - second.place)
    .slice(0, count)
    .map(({ one }) => one);
