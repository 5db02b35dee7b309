const DEFAULT_BIRTH_YEAR = 1992;

/** The age group of the user: "30대". The age is this year minus the year of birth, whatever the day. */
export function ageGroup(birthday: string | null | undefined, today: Date) {
  const birthYear = Number(birthday?.slice(0, 4)) || DEFAULT_BIRTH_YEAR;
  return `${Math.floor((today.getFullYear() - birthYear) / 10)}0대`;
}

/** Up to `count` items, picked at random. */
export function pickRandom<Item>(items: readonly Item[] = [], count: number) {
  const shuffled = items.map((item) => ({ item, order: Math.random() })).sort((a, b) => a.order - b.order);
  return shuffled.slice(0, count).map(({ item }) => item);
}
