/** Splits a list into rows of `count` items. `flexWrap` could push the last one into the next row: widths are rounded. */
export const rowsOf = <Item>(list: readonly Item[], count: number) =>
  Array.from({ length: Math.ceil(list.length / count) }, (_, row) => list.slice(row * count, (row + 1) * count));
