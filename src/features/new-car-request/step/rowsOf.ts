/** A list in rows of so many: widths that are rounded would make a wrapping row one too short. */
export const rowsOf = <Item>(list: readonly Item[], count: number) =>
  Array.from({ length: Math.ceil(list.length / count) }, (_, row) => list.slice(row * count, (row + 1) * count));
