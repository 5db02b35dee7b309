/** Splits a list into two rows. With an odd number the second row has one more. */
export function inTwoRows<Item>(items: readonly Item[]): [Item[], Item[]] {
  const half = Math.floor(items.length / 2);
  return [items.slice(0, half), items.slice(half)];
}
