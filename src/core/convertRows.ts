/** Converts rows of a server. Broken rows, for which `convert` throws, are left out. */
export const convertRows = <Row, Result>(rows: readonly Row[], convert: (row: Row) => Result): Result[] =>
  rows.flatMap((row) => {
    try {
      return [convert(row)];
    } catch {
      return [];
    }
  });
