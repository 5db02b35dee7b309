/** For rows one above the other: of an odd number the second holds one more. */
export function inTwoRows<Item>(items: readonly Item[]): [Item[], Item[]] {
  const half = Math.floor(items.length / 2);
  return [items.slice(0, half), items.slice(half)];
}
