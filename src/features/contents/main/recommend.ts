const DEFAULT_BIRTH_YEAR = 1992;

/** The age group of the user: "30대". Only the years count: the user has the new age from the first of January on. */
export function ageGroup(birthday: string | null | undefined, today: Date) {
  const birthYear = Number(birthday?.slice(0, 4)) || DEFAULT_BIRTH_YEAR;
  return `${Math.floor((today.getFullYear() - birthYear) / 10)}0대`;
}

/** As many items as `count` says, picked at random. */
export const draw = <One>(all: readonly One[] = [], count: number) =>
  all
    .map((one) => ({ one, place: Math.random() }))
    .sort((first, second) => first.place - second.place)
    .slice(0, count)
    .map(({ one }) => one);
