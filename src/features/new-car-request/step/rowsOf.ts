/** Splits a list into rows of `count` items. With `flexWrap` rounded widths could push an item into the next row. */
export const rowsOf = <Item>(list: readonly Item[], count: number) =>
  Array.from({ length: Math.ceil(list.length / count) }, (_, row) => list.slice(row * count, (row + 1) * count));
